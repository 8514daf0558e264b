create table "Friends" (
    "Player" text not null,
    "Friend" text not null,
    "At" bigint not null,
    primary key ("Player", "Friend")
);

create index "Friends by friend" on "Friends" ("Friend");
