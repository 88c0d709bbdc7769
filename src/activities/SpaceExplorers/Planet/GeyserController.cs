namespace Mobbi.SpaceExplorers;

/// <summary>
/// Controller of a group of three geysers with two boulders. There is always a free geyser to which a boulder can be blown.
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
    /// Blows the boulder of a geyser over to the free geyser. Has no effect if the boulder is still in the air, or if no geyser is free.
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
