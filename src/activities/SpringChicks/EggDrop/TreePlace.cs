namespace Mobbi.SpringToLife;

/// <summary>Place for a small tree or a nest on the giant tree.</summary>
/// <param name="SideOffset">Horizontal offset from the centre, as a multiple of the distance that an egg rolls off a tree.</param>
/// <param name="Storey">Zero-based storey of the giant tree, counted from the top.</param>
readonly record struct TreePlace(float SideOffset, int Storey)
{
    /// <summary>Vertical distance between storeys of the giant tree, in units.</summary>
    public const float StoreyHeight = 3.5f;

    /// <summary>Horizontal distance from a small tree to the landing point of an egg that rolls off it, in units.</summary>
    const float SideDistance = 3.1f;

    public Vector3 Position => new(SideOffset * SideDistance, GetHeight(Storey), 0);

    public static float GetHeight(int storey) => EggDropScene.Top - storey * StoreyHeight;
}
