namespace Toybox;

/// <summary>
/// Lighting of a sub-scene, placed in its middle. For a camera between two zones, both presets are mixed. All lengths apply to a <see
/// cref="Scene.ToyScale"/> of 1 and are scaled with it.
/// </summary>
public sealed class LightingZone : Component
{
    static readonly List<LightingZone> all = [];

    LightingPreset lighting = LightingPresets.Day;
    Coroutine? fade;
    // Vertical offset by which the upper edge of the shadow bounds has followed the camera.
    float upperOffset;
    float boundsScale = 1;

    internal override bool ReceivesUpdates => false;

    /// <summary>The current light. Setting it stops a running <see cref="FadeTo"/>.</summary>
    public LightingPreset Lighting
    {
        get => lighting;
        set
        {
            fade?.Stop();
            lighting = value;
        }
    }

    /// <summary>
    /// Bounds around the zone within which objects cast shadows. Keep them tight, since larger bounds make the shadows less sharp.
    /// </summary>
    public Bounds ShadowBounds { get; set; } = new(new(-17, -1, -9), new(17, 13, 20));

    /// <summary>How far the shadow bounds and the fog have moved with the camera; see <see cref="Follow"/>.</summary>
    internal Vector3 FollowOffset { get; private set; }

    internal Bounds ShadowBoundsInWorld
    {
        get
        {
            var min = ShadowBounds.Min * new Vector3(boundsScale, 1, boundsScale) + FollowOffset;
            var max = ShadowBounds.Max * boundsScale + FollowOffset with { Y = upperOffset };
            return new(ToWorld(min), ToWorld(max));
        }
    }

    /// <summary>
    /// Moves the shadow bounds and the fog with a camera. Vertically and in depth, they stay in place as long as the ground is in view.
    /// </summary>
    /// <param name="offset">Difference between the current and the default point at which the camera looks.</param>
    /// <param name="scale">Size of the visible area, relative to the default size.</param>
    public void Follow(Vector3 offset, float scale)
    {
        // Maximum offset in depth at which the ground is still in view.
        const float MaxDepth = 6;
        float shiftY = GetVerticalShift(offset.Y);
        FollowOffset = new(offset.X, shiftY, offset.Z - Math.Clamp(offset.Z, -MaxDepth, MaxDepth));
        upperOffset = MathF.Max(offset.Y, shiftY);
        boundsScale = MathF.Max(scale, 1);
    }

    // Returns the vertical offset of the shadow bounds for a camera that has moved up or down.
    static float GetVerticalShift(float height)
    {
        // Maximum vertical offsets at which the ground is still in view.
        const float MaxRise = 12;
        const float MaxFall = 5;
        const float CatchUpFactor = 2;
        if (height > MaxRise) return height - MaxRise;
        if (height >= -MaxFall) return 0;
        // The bounds move twice as fast as the camera until they have caught up with it.
        return MathF.Max(CatchUpFactor * (height + MaxFall), height);
    }

    /// <summary>Fades from the current lighting to another preset, for example at nightfall or when a lamp is switched off.</summary>
    public void FadeTo(LightingPreset target, float seconds)
    {
        fade?.Stop();
        fade = RunCoroutine(Fade(lighting, target, seconds));
    }

    /// <summary>
    /// Converts a position from the local space of the zone to world space. Local positions apply to a <see cref="Scene.ToyScale"/> of 1.
    /// </summary>
    internal Vector3 ToWorld(Vector3 position) => Transform.Position + position * Object.Scene.ToyScale;

    /// <summary>
    /// Returns the nearest zones to the left and right of a camera, and its progress between them, from 0 (left) to 1 (right). Beyond the
    /// outermost zone, only that zone is returned.
    /// </summary>
    internal static (LightingZone? Here, LightingZone? Next, float Progress) FindZonesAround(Camera camera)
    {
        if (camera.Object.Scene is PortraitScene portrait) return (portrait.Zone, null, 0);
        var position = camera.Transform.Position;
        LightingZone? left = null;
        LightingZone? right = null;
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
            yield return Wait.NextFrame;
        }
        lighting = to;
    }
}
