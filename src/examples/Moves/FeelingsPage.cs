namespace Toybox.Examples;

/// <summary>How the older, rounder people show what they feel.</summary>
sealed class FeelingsPage : MovesPage
{
    protected override void Build()
    {
        Toy[] folk = [Toy.RoundPerson(Folk.Mei), Toy.RoundPerson(Folk.Grandfather), Toy.RoundPerson(Folk.Leo),
            Toy.RoundPerson(Folk.Grandmother)];
        foreach (var (i, clip) in FeelingClips.All.Index()) Show(folk[i % folk.Length], clip, yaw: 160, size: .85f);
        Show(folk[1], FeelingClips.Cheering.Seated(), yaw: 160, size: .85f);
        Frame();
    }
}
