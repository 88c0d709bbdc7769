namespace Mobbi.SpaceExplorers;

/// <summary>Three geysers and two boulders: there is always a free place to blow the next one to.</summary>
public sealed class GeyserController : Component
{
    public Geyser[] geysers = [];
    public Boulder[] boulders = [];

    /// <summary>The boulder flies to the free geyser, unless it is still on its way here.</summary>
    public void Blow(Geyser from)
    {
        if (from.Boulder is not { IsMoving: false } boulder || Array.Find(geysers, static geyser => geyser.IsFree) is not { } free) return;
        from.Burst();
        from.Boulder = null;
        PlaceOn(boulder, free);
        boulder.LaunchTo(free.Transform.LocalPosition);
    }

    protected override void OnCreated()
    {
        PlaceOn(boulders[0], geysers[0]);
        PlaceOn(boulders[1], geysers[2]);
        foreach (var boulder in boulders) boulder.Transform.LocalPosition = boulder.CurrentGeyser!.Transform.LocalPosition;
    }

    static void PlaceOn(Boulder boulder, Geyser on) => (boulder.CurrentGeyser, on.Boulder) = (on, boulder);
}
