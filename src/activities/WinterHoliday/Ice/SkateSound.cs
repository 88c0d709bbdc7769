namespace Mobbi.WinterHoliday;

/// <summary>
/// Looping sound of a skater's blades on the ice. Speed affects its volume and pitch, and distance from the viewer only its volume.
/// </summary>
sealed class SkateSound(Skater skater)
{
    SoundSource source = null!;

    /// <summary>Adds the sound source to the skater. Must be called before the other methods.</summary>
    public void AddSource()
    {
        source = skater.Object.AddChild("Blades").Add<SoundSource>();
        source.CopySettings(skater.aSource!);
        source.Clip = skater.skateLoopClip;
        source.Loops = true;
    }

    /// <summary>Starts the skating sound.</summary>
    public void Play() => source.Play();

    /// <summary>Stops the skating sound.</summary>
    public void Stop() => source.Stop();

    /// <summary>Updates the volume and the pitch of the sound. Called once per frame.</summary>
    /// <param name="speed">Speed of the skater, in units per second.</param>
    public void Update(FrozenLake lake, float speed)
    {
        float lakeZ = lake.Transform.Position.Z;
        float nearness = GeometryClasses.GetNormalizedProgressValue(skater.Transform.Position.Z, lakeZ + lake.outerRadius,
            lakeZ - lake.outerRadius, clamp: true);
        source.Volume = nearness * speed / skater.maxSkateSpeed;
        source.Pitch = .5f + speed / skater.maxSkateSpeed / 2;
    }
}
