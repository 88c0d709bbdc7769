namespace Mobbi.Props;

/// <summary>Makes a prop a guitar.</summary>
public class Guitar : Component;
