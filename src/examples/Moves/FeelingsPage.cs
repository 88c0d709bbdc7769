namespace Toybox.Examples;

/// <summary>Page with animations in which round characters show their feelings.</summary>
sealed class FeelingsPage : MovesPage
{
    protected override void Build()
    {
        Toy[] folk = [Toy.RoundPerson(Characters.Mei), Toy.RoundPerson(Characters.Grandfather), Toy.RoundPerson(Characters.Leo),
            Toy.RoundPerson(Characters.Grandmother)];
        foreach (var (i, clip) in FeelingClips.All.Index()) Show(folk[i % folk.Length], clip, yaw: 160, size: .85f);
        Show(folk[1], FeelingClips.Cheering.Seated(), yaw: 160, size: .85f);
        FrameCamera();
    }
}
