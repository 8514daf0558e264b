namespace Quarvel.Corvane;

/// <summary>What travels beside a submarine.</summary>
public enum SubmarineCompanion
{
    MidgetSubmarine,
    Tender,
    Seaplane,
    Raft,
}
