create table "Names" (
    "Key" text not null primary key,
    "Player" text not null
);

create index "Names of a player" on "Names" ("Player");
