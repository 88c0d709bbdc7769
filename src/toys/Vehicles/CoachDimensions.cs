namespace Toybox.Toys.Vehicles;

/// <summary>Dimensions of the body of a van, a bus or a lorry's cab, in side view. The x axis points forward.</summary>
public readonly record struct CoachDimensions(float Back, float Front)
{
    public float Width { get; init; } = 2.6f;

    public float Height { get; init; } = Bodywork.CabHeight;

    /// <summary>Height of the window sills above the ground, in units.</summary>
    public float SillHeight { get; init; } = 1.95f;

    /// <summary>Whether the body is open at the back, without a rear wall.</summary>
    public bool IsOpenBehind { get; init; }

    /// <summary>Height of the tops of the windows above the ground, in units.</summary>
    internal float WindowTop => Height - .38f;
}
