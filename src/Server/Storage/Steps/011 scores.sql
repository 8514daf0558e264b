create table "Scores" (
    "Player" text not null,
    "Board" text not null,
    "Version" integer not null,
    "Points" bigint not null,
    "At" bigint not null,
    "Week" integer not null,
    "IsSettled" boolean not null,
    primary key ("Player", "Board", "Version")
);

create index "Scores by board" on "Scores" ("Board", "Version");
