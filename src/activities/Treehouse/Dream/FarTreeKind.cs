namespace Mobbi.Treehouse;

/// <summary>Kind of a block from which background trees are built.</summary>
enum FarTreeKind
{
    Leaves,

    /// <summary>Hut with a pale green roof.</summary>
    GreenHut,

    /// <summary>Hut with a pale pink roof.</summary>
    PinkHut,
}
