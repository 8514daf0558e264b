create table "EndedAccounts" (
    "Player" text not null primary key
);
