namespace Mobbi.Farm;

/// <summary>Extension methods that add the ground, sky and fences to a farm scene.</summary>
static class FarmLandscape
{
    // Distance between the hills and the sky, in toy units.
    const float SkyDistance = 18;

    /// <summary>Adds the ground and the sky to a farm scene.</summary>
    /// <param name="day">Daytime lighting of the scene.</param>
    /// <param name="z">Z coordinate of the centre of the ground, in units.</param>
    public static FarmSky AddLand(this SubScene scene, LandBackdrop land, LightingPreset day, float z = 0)
    {
        scene.Add(land, new(0, 0, z));
        scene.LightingZone.Lighting = day;
        var sky = scene.Add(SkyToys.Sky, new(0, 0, z + (land.BackZ + SkyDistance) * scene.ToyScale)).Require<FarmSky>();
        sky.stage = scene.LightingZone;
        sky.day = day;
        return sky;
    }

    /// <summary>Adds a fence running from left to right.</summary>
    /// <param name="from">Position of the left end.</param>
    public static void AddFence(this SubScene scene, Vector3 from, int sectionCount, Colour colour)
    {
        for (int i = 0; i < sectionCount; i++)
        {
            var section = Toy.Fence(colour, hasLastPost: i == sectionCount - 1);
            float offset = (i + .5f) * Grid.TileSize * scene.ToyScale;
            scene.Add(section, from.Add(x: offset)).AddTapResponse(sound: "sfx_wood_knock");
        }
    }
}
