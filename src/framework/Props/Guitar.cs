namespace Mobbi.Props;

/// <summary>Marks a prop as a guitar, which figures can play.</summary>
public class Guitar : Component;
