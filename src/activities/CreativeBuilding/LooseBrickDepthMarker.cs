namespace Mobbi.CreativeBuilding;

/// <summary>
/// Invisible reference character off the screen, from which a building reads the depth of loose bricks and the size of a sitting character.
/// </summary>
static class LooseBrickDepthMarker
{
    /// <summary>X coordinate at which the marker is off the screen, in units.</summary>
    const float OffscreenX = -40;

    /// <summary>Adds the marker to the scene of a building, as the first of its characters.</summary>
    public static void AddTo(BrickBuilding building)
    {
        var marker = building.Object.Scene.Add("Loose brick depth", new(OffscreenX, 0, BuildingCharacters.LooseBrickZ));
        building.humanBricks =
            [marker.Add<OutlineHumanBrick>(person => person.PolygonCollider2d = BuildingCharacters.AddSilhouette(marker))];
    }
}
