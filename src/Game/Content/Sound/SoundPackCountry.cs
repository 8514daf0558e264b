/*
 * Lists the languages of the voices; the lower-cased member names become part of the packs' short
 * codes.
 */
namespace Quarvel.Corvane;

/// <summary>The language of a pack's voice.</summary>
public enum SoundPackCountry
{
    English = 0,
    British = 1,
    German = 2,
    French = 3,
    Spanish = 4,
    Latinamspanish = 5,
    Italian = 6,
    Polish = 7,
    Portuguese = 8,
    Russian = 9,
    Turkish = 10,
    Japanese = 11,
    Chinese = 12,
    Vietnamese = 13,
}
