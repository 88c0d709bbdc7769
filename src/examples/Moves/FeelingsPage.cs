namespace Toybox.Examples;

/// <summary>Gallery page of emotes: animations in which round characters express feelings.</summary>
sealed class FeelingsPage : MovesPage
{
    protected override void ShowClips()
    {
        Toy grandfather = Toy.RoundPerson(Characters.Grandfather);
        Toy[] people =
            [Toy.RoundPerson(Characters.Mei), grandfather, Toy.RoundPerson(Characters.Leo), Toy.RoundPerson(Characters.Grandmother)];
        foreach (var (i, clip) in FeelingClips.All.Index()) Show(people[i % people.Length], clip, yaw: 160, size: .85f);
        Show(grandfather, FeelingClips.Cheering.Seated(), yaw: 160, size: .85f);
    }
}
