namespace Mobbi.Treehouse;

/// <summary>Types of block that background trees are built from.</summary>
enum FarTreeKind
{
    Leaves,

    /// <summary>Hut with a pale green roof.</summary>
    GreenHut,

    /// <summary>Hut with a pale pink roof.</summary>
    PinkHut,
}
