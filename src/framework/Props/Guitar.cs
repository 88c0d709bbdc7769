namespace Mobbi.Props;

/// <summary>Marks a prop as a guitar.</summary>
public class Guitar : Component;
