namespace Toybox;

/// <summary>Rigid part of a <see cref="RiggedModel"/>, attached to a joint.</summary>
public sealed record RiggedPart(Joint Joint, Model Model, Colour Colour);
