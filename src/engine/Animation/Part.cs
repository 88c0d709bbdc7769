namespace Toybox;

/// <summary>A rigid piece on a joint.</summary>
public sealed record Part(Joint Joint, Model Model, Colour Colour);
