namespace Mobbi;

/// <summary>An animal or a person of the older kind.</summary>
public abstract class Animal : Component;
