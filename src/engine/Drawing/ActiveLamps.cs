namespace Toybox;

/// <summary>Active point lights for the current camera, in world space.</summary>
sealed class ActiveLamps
{
    /// <summary>Maximum number of point lights. Must match the length of the arrays in toy.frag.</summary>
    public const int MaxCount = 4;

    const float MinStrength = .01f;

    readonly List<PointLight> lamps = [];

    /// <summary>Active point lights, at most <see cref="MaxCount"/>.</summary>
    public IReadOnlyList<PointLight> All => lamps;

    /// <summary>Removes all point lights.</summary>
    public void Clear() => lamps.Clear();

    /// <summary>Adds the point lights of a lighting zone.</summary>
    /// <param name="strength">Brightness multiplier from 0 to 1, which fades the lights while the camera moves between two zones.</param>
    public void Add(LightingZone zone, LightingPreset preset, float strength, float toyScale)
    {
        if (strength <= MinStrength) return;
        for (int i = 0; i < preset.Lamps.Count && lamps.Count < MaxCount; i++)
        {
            var lamp = preset.Lamps[i];
            lamps.Add(new(zone.ToWorld(lamp.Position), lamp.Range * toyScale, lamp.Light * strength));
        }
    }

    /// <summary>Adds point lights for the <see cref="Glow"/> components whose light reaches the given bounds.</summary>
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
