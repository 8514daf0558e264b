namespace Quarvel.Corvane;

/// <summary>The manager of a game without a server: nobody is ever signed in, and every question gets a refusal.</summary>
public sealed class BAASDummyManager : BAASManager;
