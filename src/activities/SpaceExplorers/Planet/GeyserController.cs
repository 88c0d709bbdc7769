namespace Mobbi.SpaceExplorers;

/// <summary>
/// Controller for a group of three geysers with two boulders. A boulder can be blown onto the third geyser while no explorer is on it.
/// </summary>
public sealed class GeyserController : Component
{
    public Geyser[] geysers = [];
    public Boulder[] boulders = [];

    protected override void OnCreated()
    {
        StartOn(boulders[0], geysers[0]);
        StartOn(boulders[1], geysers[2]);
    }

    static void StartOn(Boulder boulder, Geyser geyser)
    {
        PlaceOn(boulder, geyser);
        boulder.Transform.LocalPosition = geyser.Transform.LocalPosition;
    }

    static void PlaceOn(Boulder boulder, Geyser geyser)
    {
        boulder.CurrentGeyser = geyser;
        geyser.Boulder = boulder;
    }

    /// <summary>
    /// Blows a geyser's boulder over to the free geyser. Does nothing if the boulder is still airborne or no geyser is free.
    /// </summary>
    public void BlowBoulder(Geyser source)
    {
        if (source.Boulder is not { IsMoving: false } boulder) return;
        var freeGeyser = Array.Find(geysers, static geyser => geyser.IsFree);
        if (freeGeyser is null) return;
        source.Burst();
        source.Boulder = null;
        PlaceOn(boulder, freeGeyser);
        boulder.LaunchTo(freeGeyser.Transform.LocalPosition);
    }
}
