namespace Mobbi.Props;

/// <summary>Marks a prop as a guitar that figures can play.</summary>
public class Guitar : Component;
