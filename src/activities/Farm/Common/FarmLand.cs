namespace Mobbi.Farm;

/// <summary>The land that all five places stand on, with the farm's sky and its fences.</summary>
static class FarmLand
{
    // In the units of the toys.
    const float BehindTheHills = 18;

    /// <summary>Lays the ground, and hangs the farm's sun and moon behind its hills.</summary>
    /// <param name="day">The light of the place while the sun is up.</param>
    /// <param name="z">Where the middle of the land is.</param>
    public static FarmSky AddLand(this SubScene place, LandBackdrop land, LightingPreset day, float z = 0)
    {
        place.Add(land, new(0, 0, z));
        place.Stage.Lighting = day;
        var sky = place.Add(SkyToys.Sky, new(0, 0, z + (land.Back + BehindTheHills) * place.ToySize)).Require<FarmSky>();
        sky.stage = place.Stage;
        sky.day = day;
        return sky;
    }

    /// <summary>A fence from left to right, so many lengths long.</summary>
    public static void AddFence(this SubScene place, Vector3 from, int lengths, Colour colour)
    {
        for (int i = 0; i < lengths; i++)
        {
            var length = Toy.Fence(colour, lastPost: i == lengths - 1);
            place.Add(length, from.Add(x: (i + .5f) * Grid.Tile * place.ToySize)).WithTapResponse("sfx_wood_knock");
        }
    }
}
