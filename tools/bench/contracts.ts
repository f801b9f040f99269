// What the built contracts cost: each module measures one subject and prints it.
import './contracts/validation.ts';
import './contracts/catalogues.ts';
import './contracts/loading.ts';
import './contracts/transcripts.ts';
import './contracts/hostile-mail.ts';
import './contracts/hostile-answers.ts';
import './contracts/hostile-links.ts';
import './contracts/supply.ts';
