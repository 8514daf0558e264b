alter table "Identities" add column "Password" text;
