namespace Mobbi.Props;

/// <summary>Makes a prop a guitar, which figures can play.</summary>
public class Guitar : Component;
