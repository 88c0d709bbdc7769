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
        Lay(boulder, free);
        boulder.LaunchTo(free.Transform.LocalPosition);
    }

    protected override void OnCreated()
    {
        Lay(boulders[0], geysers[0]);
        Lay(boulders[1], geysers[2]);
        foreach (var boulder in boulders) boulder.Transform.LocalPosition = boulder.Place!.Transform.LocalPosition;
    }

    static void Lay(Boulder boulder, Geyser on) => (boulder.Place, on.Boulder) = (on, boulder);
}
