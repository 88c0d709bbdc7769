namespace Mobbi.CreativeBuilding;

/// <summary>Draws back with the camera as long as somebody sits so high on a model that the stars or the edge would hide his head.</summary>
public sealed class Headroom : Component
{
    /// <summary>How far up the picture is free, seen from its middle.</summary>
    const float BelowStars = .72f;

    /// <summary>Units up for each one back: the ground before the model stays at the lower edge.</summary>
    const float Rise = .48f;

    /// <summary>Units to the side at which somebody sits on another page.</summary>
    const float Sight = 9;

    const float Settled = .1f, Seconds = 1;

    public CameraEffects rig = null!;

    public Camera eye = null!;

    public List<Animal> guests = [];

    float back;

    protected override void OnUpdate()
    {
        float needed = 0;
        foreach (var guest in guests) needed = MathF.Max(needed, NeededBy(guest));
        if (MathF.Abs(needed - back) < Settled) return;
        back = needed;
        rig.SetCameraOffset(new(0, Rise * back, -back), Seconds);
    }

    float NeededBy(Animal guest)
    {
        if (!guest.IsAlive() || guest.Seat is not { } seat) return 0;
        var head = rig.Transform.PointFromWorld(seat.Transform.Position.Add(y: Sitters.High));
        float slope = BelowStars / eye.Zoom;
        return MathF.Abs(head.X) < Sight ? MathF.Max((head.Y - slope * head.Z) / (slope + Rise), 0) : 0;
    }
}
