namespace Toybox;

/// <summary>
/// Lighting of a sub-scene, placed at its centre. While a camera moves between two zones, their lighting presets are blended. All lengths
/// apply at a <see cref="Scene.ToyScale"/> of 1 and scale with it.
/// </summary>
public sealed class LightingZone : Component
{
    static readonly List<LightingZone> all = [];

    LightingPreset lighting = LightingPresets.Day;
    Coroutine? fade;
    CameraFollowing following = CameraFollowing.None;

    internal override bool ReceivesUpdates => false;

    /// <summary>Current lighting preset of the zone. Setting it stops a running <see cref="FadeTo"/>.</summary>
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
    /// Bounds around the zone within which objects cast shadows. Keep them tight: larger bounds make the shadows less sharp.
    /// </summary>
    public Bounds ShadowBounds { get; set; } = new(new(-17, -1, -9), new(17, 13, 20));

    /// <summary>Current offset of the shadow bounds and the fog, which follow the camera; see <see cref="Follow"/>.</summary>
    internal Vector3 FollowOffset => following.Offset;

    internal Bounds ShadowBoundsInWorld
    {
        get
        {
            var bounds = following.ApplyTo(ShadowBounds);
            return new(ToWorld(bounds.Min), ToWorld(bounds.Max));
        }
    }

    /// <summary>
    /// Keeps the shadow bounds and the fog in view of a moving camera. They always follow it along the x axis, but along the y and z axes
    /// only once the ground is out of view.
    /// </summary>
    /// <param name="offset">Difference between the camera's current and default look-at point.</param>
    /// <param name="scale">Size of the visible area, relative to the default size.</param>
    public void Follow(Vector3 offset, float scale) => following = CameraFollowing.AfterMoving(offset, scale);

    /// <summary>Fades from the current lighting to another preset, for example at nightfall or when a lamp is switched off.</summary>
    /// <param name="seconds">Duration of the fade, in seconds.</param>
    public void FadeTo(LightingPreset target, float seconds) => Restart(ref fade, Fade(lighting, target, seconds));

    /// <summary>Converts a position from the zone's local space to world space, scaled by <see cref="Scene.ToyScale"/>.</summary>
    internal Vector3 ToWorld(Vector3 position) => Transform.Position + position * Object.Scene.ToyScale;

    /// <summary>
    /// Returns the nearest lighting zones to the left and right of a camera, and the camera's progress between them, from 0 (left) to 1
    /// (right). Beyond the outermost zone, returns only that zone.
    /// </summary>
    internal static (LightingZone? Here, LightingZone? Next, float Progress) FindZonesAround(Camera camera)
    {
        if (camera.Object.Scene is PortraitScene portrait) return (portrait.Zone, null, 0);
        float cameraX = camera.Transform.Position.X;
        LightingZone? left = null;
        LightingZone? right = null;
        foreach (var zone in all)
        {
            if (!camera.SharesWorldWith(zone.Object)) continue;
            float x = zone.Transform.Position.X;
            if (x <= cameraX && (left is null || x > left.Transform.Position.X)) left = zone;
            if (x > cameraX && (right is null || x < right.Transform.Position.X)) right = zone;
        }
        if (left is null || right is null) return (left ?? right, null, 0);
        float from = left.Transform.Position.X;
        float to = right.Transform.Position.X;
        return (left, right, (cameraX - from) / (to - from));
    }

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);

    IEnumerator<Wait> Fade(LightingPreset from, LightingPreset to, float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Time.Delta)
        {
            lighting = from.Mix(to, Blend.SmoothStep(passed / seconds));
            yield return Wait.NextFrame;
        }
        lighting = to;
    }
}
