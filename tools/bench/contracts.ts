// What the built contracts cost: each module measures one subject and prints it.
import './contracts/validation.ts';
import './contracts/loading.ts';
import './contracts/transcripts.ts';
