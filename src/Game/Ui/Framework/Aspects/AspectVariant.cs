namespace Quarvel.Corvane.Interface;

/// <summary>Settings for one shape of screen, or for all. What is none stays as it is.</summary>
public abstract record AspectVariant(Aspect TargetAspect);
