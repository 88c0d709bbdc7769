namespace Toybox;

/// <summary>Point lights that light the visible objects in the current frame, in world space.</summary>
sealed class ActiveLamps
{
    /// <summary>Maximum number of point lights. The arrays in toy.frag have the same length.</summary>
    public const int MaxCount = 4;

    const float MinStrength = .01f;

    readonly List<PointLight> lamps = [];

    /// <summary>Current point lights, at most <see cref="MaxCount"/>.</summary>
    public IReadOnlyList<PointLight> All => lamps;

    /// <summary>Removes all lamps.</summary>
    public void Clear() => lamps.Clear();

    /// <summary>Adds the point lights of a lighting zone.</summary>
    /// <param name="strength">Brightness from 0 to 1, which changes while the camera moves between two zones.</param>
    public void Add(LightingZone zone, LightingPreset preset, float strength, float toyScale)
    {
        if (strength <= MinStrength) return;
        for (int i = 0; i < preset.Lamps.Count && lamps.Count < MaxCount; i++)
        {
            var lamp = preset.Lamps[i];
            lamps.Add(new(zone.ToWorld(lamp.Position), lamp.Range * toyScale, lamp.Light * strength));
        }
    }

    /// <summary>Adds the point lights of glowing objects whose light reaches the given bounds.</summary>
    public void AddGlows(Camera camera, Bounds bounds)
    {
        for (int i = 0; i < Glow.All.Count && lamps.Count < MaxCount; i++)
        {
            var lamp = Glow.All[i].Lamp;
            bool isOn = lamp.Range > 0 && lamp.Light != Vector3.Zero;
            if (isOn && bounds.DistanceTo(lamp.Position) < lamp.Range && camera.SharesWorldWith(Glow.All[i].Object)) lamps.Add(lamp);
        }
    }
}
