namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds the world trip's sky, high above the locations. It is only visible during a flight.</summary>
static class FlightSky
{
    const float TileWidth = 44;
    const int CloudsPerTile = 22;

    public static Transform AddFlightSky(this Scene scene)
    {
        var sky = scene.Add("Sky", new(0, WorldTripAnimators.CruisingHeight, 0));
        sky.IsActive = false;
        var clouds = sky.AddChild("Clouds").Add<ParallaxLayer>();
        clouds.Speed = -7;
        clouds.spriteWidth = TileWidth;
        clouds.backgrounds = clouds.Object.AddTiles(TileWidth, static (tile, _) => AddClouds(tile));
        return sky.Transform;
    }

    // Adds clouds to a tile of the sky, alternately in a layer below the plane and in the background.
    static void AddClouds(ParallaxingElement tile)
    {
        for (int i = 0; i < CloudsPerTile; i++)
        {
            bool isBelowPlane = i % 2 == 0;
            float x = (i - CloudsPerTile / 2) * TileWidth / CloudsPerTile;
            float y = isBelowPlane ? -3.2f - i % 3 * .5f : i * 5 % 13 - 1;
            float z = isBelowPlane ? 6 + i % 5 : 12 + i * 3 % 8;
            var model = i % 3 == 0 ? CloudModels.SmallCloud : CloudModels.Cloud;
            tile.Object.AddChild("Cloud", new(x, y, z), scale: isBelowPlane ? 1.4f : .75f).AddRenderer(model, RenderRole.Backdrop);
        }
    }
}
