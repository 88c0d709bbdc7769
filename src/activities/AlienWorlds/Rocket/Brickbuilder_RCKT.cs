namespace Mobbi.SpaceShuttle;

/// <summary>
/// Plinth on which the player builds rockets. The number of bricks is fixed, so bricks that the vacuum cleaner removes return after a
/// delay.
/// </summary>
public sealed class Brickbuilder_RCKT : BrickBuilding
{
    /// <summary>Height above the screen from which bricks float down after the vacuum cleaner has removed them, in units.</summary>
    const float ReturnHeight = 8;

    /// <summary>Delay before bricks that the vacuum cleaner has removed return, in seconds.</summary>
    const float AwaySeconds = 2;

    /// <summary>Bricks that are attached to the plinth or to other bricks.</summary>
    public IEnumerable<KiroBrick_RCKT> BuiltBricks => AnchoredKiroBricks.OfType<KiroBrick_RCKT>();

    /// <summary>Removes all bricks with the vacuum cleaner. After a delay, they float down again.</summary>
    public override void Reset()
    {
        List<KiroBrick_RCKT> bricks = [.. BuiltBricks.Concat(LooseBricks.OfType<KiroBrick_RCKT>())];
        bricks.ForEach(ReleaseBrick);
        // The vacuum cleaner only destroys copies of the bricks.
        SuckUpBricks([.. bricks.Select(static brick => (KiroBrick)brick.Object.Copy().Require<KiroBrick_RCKT>())]);
        foreach (var brick in bricks)
        {
            brick.Object.IsActive = false;
            After(AwaySeconds, () => brick.FloatDown(ReturnHeight));
        }
    }

    /// <summary>Moves the loose bricks above the screen, from where they float down on the next planet.</summary>
    public void ThrowLooseBricksUp()
    {
        foreach (var brick in LooseBricks.OfType<KiroBrick_RCKT>())
            brick.Transform.Position = brick.Transform.Position with { Y = ReturnHeight };
    }
}
