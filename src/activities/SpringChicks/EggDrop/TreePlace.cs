namespace Mobbi.SpringToLife;

/// <summary>Place for a small tree or a nest on the giant tree.</summary>
/// <param name="SideOffset">Horizontal offset from the middle, in multiples of the distance that the egg rolls.</param>
/// <param name="Storey">Storey of the giant tree, from the top down. The topmost storey is 0.</param>
readonly record struct TreePlace(float SideOffset, int Storey)
{
    /// <summary>Height of a storey of the giant tree, which is the vertical distance between two small trees, in units.</summary>
    public const float StoreyHeight = 3.5f;

    /// <summary>
    /// Horizontal distance between a small tree and the point at which an egg lands after rolling off one of its branches, in units.
    /// </summary>
    const float SideDistance = 3.1f;

    public Vector3 Position => new(SideOffset * SideDistance, GetHeight(Storey), 0);

    public static float GetHeight(int storey) => EggDropScene.Top - storey * StoreyHeight;
}
