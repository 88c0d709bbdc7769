namespace Mobbi.SpaceShuttle;

/// <summary>Scenery shared by several sub-scenes of the alien worlds.</summary>
static class SpaceScenery
{
    /// <summary>Z coordinate of the touch area that emits sparks, behind all touchable objects.</summary>
    const float BackdropDepth = 9;

    /// <summary>Adds a touch area in the background that emits sparks under the pointer.</summary>
    /// <param name="from">Height of the touch area's lower edge above the ground, in units.</param>
    public static void AddStardust(this Scene scene, float from)
    {
        var area = scene.Add("Air", new(0, from + 10, BackdropDepth));
        area.AddTouchArea(new Vector3(60, 20, .1f));
        var parent = scene.Add("Sparks").Transform;
        var sparks = scene.Add(ParticleEffect.Sparkles, new(0, 0, 1), scale: 2.2f, parent: parent).Require<ParticleSystem>();
        sparks.PlaysOnStart = false;
        sparks.Rate = 0;
        sparks.Shape = EmissionShape.Sphere(.25f);
        area.Add<Stardust>().sparks = sparks;
        area.Add<PlayingField>();
    }
}
