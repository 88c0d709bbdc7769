namespace Mobbi.CreativeBuilding;

/// <summary>
/// Invisible off-screen reference character that defines the z coordinate of loose bricks and the size of a seated character.
/// </summary>
static class LooseBrickDepthMarker
{
    /// <summary>Off-screen x coordinate of the marker, in units.</summary>
    const float OffscreenX = -40;

    /// <summary>Adds the marker to a building's scene, and registers it as the first character of the building.</summary>
    public static void AddTo(BrickBuilding building)
    {
        var marker = building.Object.Scene.Add("Loose brick depth", new(OffscreenX, 0, BuildingCharacters.LooseBrickZ));
        building.humanBricks =
            [marker.Add<OutlineHumanBrick>(person => person.PolygonCollider2d = BuildingCharacters.AddSilhouette(marker))];
    }
}
