alter table "Records" add column "At" bigint not null default 0;
create index "Bookings by age" on "Bookings" ("At");
