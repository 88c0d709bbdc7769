using Mobbi;

namespace Toybox.Examples;

/// <summary>A building with people around it, who are glad about every brick.</summary>
sealed class PlayBuilding : BrickBuilding
{
    public List<Onlooker> onlookers = [];

    /// <summary>Only now and then, or nobody would ever stand still.</summary>
    public int cheerEvery = 3;

    int count;

    public override void AnchorBrick(KiroBrick brick)
    {
        bool isNew = !AnchoredKiroBricks.Contains(brick);
        base.AnchorBrick(brick);
        if (isNew && ++count % cheerEvery == 0 && onlookers.Count > 0) onlookers[count / cheerEvery % onlookers.Count].Cheer();
    }

    public override void Reset()
    {
        count = 0;
        base.Reset();
    }
}
