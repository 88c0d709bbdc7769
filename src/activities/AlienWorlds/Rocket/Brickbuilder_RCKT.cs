namespace Mobbi.SpaceShuttle;

/// <summary>The plinth on which rockets are built. There are only so many bricks, so its vacuum gives them all back.</summary>
public sealed class Brickbuilder_RCKT : BrickBuilding
{
    /// <summary>Above the picture, and seconds until they are there again.⧉2</summary>
    const float ReturnHeight = 8;
    const float AwaySeconds = 2;

    public IEnumerable<KiroBrick_RCKT> BuiltBricks => AnchoredKiroBricks.OfType<KiroBrick_RCKT>();

    public override void Reset()
    {
        List<KiroBrick_RCKT> bricks = [.. BuiltBricks.Concat(LooseBricks.OfType<KiroBrick_RCKT>())];
        bricks.ForEach(ReleaseBrick);
        // What flies away is only what one sees of them.
        SuckUpBricks([.. bricks.Select(static brick => (KiroBrick)brick.Object.Copy().Require<KiroBrick_RCKT>())]);
        foreach (var brick in bricks)
        {
            brick.Object.IsActive = false;
            After(AwaySeconds, () => brick.ComeFromAbove(ReturnHeight));
        }
    }

    /// <summary>Those that lie about come down on the next planet too.</summary>
    public void ThrowLooseBricksUp()
    {
        foreach (var brick in LooseBricks.OfType<KiroBrick_RCKT>()) brick.Transform.Position =
            brick.Transform.Position with { Y = ReturnHeight };
    }
}
