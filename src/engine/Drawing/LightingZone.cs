namespace Toybox;

/// <summary>
/// The light of a place. Each sub-scene has one in its middle; a camera on its way from one to the next sees their moods melt. Its
/// lengths and those of its mood are those of toys of full size: they shrink with <see cref="Scene.ToySize"/>.
/// </summary>
public sealed class LightingZone : Component
{
    static readonly List<LightingZone> all = [];

    LightingPreset lighting = LightingPresets.Day;
    Coroutine? fade;
    float groundHeight;
    float spread = 1;

    internal override bool ReceivesUpdates => false;

    /// <summary>Setting it ends a melt.</summary>
    public LightingPreset Lighting
    {
        get => lighting;
        set
        {
            fade?.Stop();
            lighting = value;
        }
    }

    /// <summary>The space around it whose toys throw shadows. Keep it tight: the shadow map is spread over it.</summary>
    public Bounds ShadowBounds { get; set; } = new(new(-17, -1, -9), new(17, 13, 20));

    /// <summary>How far shadows and haze have gone along with the camera.</summary>
    internal Vector3 Shift { get; private set; }

    internal Bounds ShadowBoundsInWorld => new(ToWorld(ShadowBounds.Min * new Vector3(spread, 1, spread) + Shift),
        ToWorld(ShadowBounds.Max * spread + Shift with { Y = groundHeight }));

    /// <summary>
    /// Lets shadows and haze go along with a camera. Up, down and in depth they stay as long as the ground is in the picture.
    /// </summary>
    /// <param name="away">From what a camera usually looks at to what this one does.</param>
    /// <param name="wider">How many times as much it sees.</param>
    public void Follow(Vector3 away, float wider)
    {
        const float Up = 12;
        const float Down = 5;
        const float Depth = 6;
        float floor = away.Y > Up ? away.Y - Up : Math.Clamp(2 * (away.Y + Down), MathF.Min(away.Y, 0), 0);
        Shift = new(away.X, floor, away.Z - Math.Clamp(away.Z, -Depth, Depth));
        groundHeight = MathF.Max(away.Y, floor);
        spread = MathF.Max(wider, 1);
    }

    /// <summary>Lets the light change slowly, from what it is now: night falls, a lamp is switched off.</summary>
    public void FadeTo(LightingPreset wanted, float seconds)
    {
        fade?.Stop();
        fade = Run(Fade(lighting, wanted, seconds));
    }

    internal Vector3 ToWorld(Vector3 position) => Transform.Position + position * Object.Scene.ToySize;

    /// <summary>The stages to both sides of a camera, and how far it is from the first on the way to the second: 0 to 1.</summary>
    internal static (LightingZone? Here, LightingZone? Next, float Way) ZonesAround(Camera camera)
    {
        if (camera.Object.Scene is PortraitScene studio) return (studio.Zone, null, 0);
        var position = camera.Transform.Position;
        LightingZone? left = null, right = null;
        foreach (var zone in all)
        {
            if (!camera.SharesWorldWith(zone.Object)) continue;
            float x = zone.Transform.Position.X;
            if (x <= position.X && (left is null || x > left.Transform.Position.X)) left = zone;
            if (x > position.X && (right is null || x < right.Transform.Position.X)) right = zone;
        }
        if (left is null || right is null) return (left ?? right, null, 0);
        float from = left.Transform.Position.X;
        float to = right.Transform.Position.X;
        return (left, right, (position.X - from) / (to - from));
    }

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);

    IEnumerator<Wait> Fade(LightingPreset from, LightingPreset to, float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Time.Delta)
        {
            float progress = passed / seconds;
            lighting = from.Mix(to, progress * progress * (3 - 2 * progress));
            yield return Wait.Frame;
        }
        lighting = to;
    }
}
