namespace Mobbi.SpaceShuttle;

/// <summary>
/// Plinth for building rockets. The set of bricks is fixed, so bricks removed by the vacuum cleaner return after a delay.
/// </summary>
public sealed class Brickbuilder_RCKT : BrickBuilding
{
    /// <summary>Height above the screen from which returning bricks float down, in units.</summary>
    const float ReturnHeight = 8;

    /// <summary>Delay before bricks removed by the vacuum cleaner return, in seconds.</summary>
    const float AwaySeconds = 2;

    /// <summary>Bricks attached to the plinth or to other bricks.</summary>
    public IEnumerable<KiroBrick_RCKT> BuiltBricks => AnchoredKiroBricks.OfType<KiroBrick_RCKT>();

    /// <summary>Removes all bricks with the vacuum cleaner. After a delay, they float back down.</summary>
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

    /// <summary>
    /// Removes the loose bricks until <see cref="ReturnLooseBricks"/>, so that they are not in the way of the landing rocket and its crew.
    /// </summary>
    public void ThrowLooseBricksUp()
    {
        foreach (var brick in LooseBricks) brick.Object.IsActive = false;
    }

    /// <summary>Lets the bricks removed by <see cref="ThrowLooseBricksUp"/> float down.</summary>
    public void ReturnLooseBricks()
    {
        foreach (var brick in LooseBricks.OfType<KiroBrick_RCKT>().Where(static brick => !brick.Object.IsActive).ToList())
            brick.FloatDown(ReturnHeight);
    }
}
