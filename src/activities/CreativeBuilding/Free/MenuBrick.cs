namespace Mobbi.CreativeBuilding;

/// <summary>A brick of free building. The menu stands at the side, so one that is tapped there is tossed out before the building.</summary>
public sealed class MenuBrick : KiroBrick
{
    /// <summary>Lower than this it would come out of the ground.</summary>
    const float MinHeight = 1.5f;

    /// <summary>Seconds in the air, and the share of a toss that is left to a brick that is let go.⧉2</summary>
    const float FlightSeconds = 1.1f;
    const float ReleasedTossFraction = .85f;

    /// <summary>From one spot to the next, so that bricks lie beside each other.</summary>
    const float SpotSpacing = 2.4f;

    /// <summary>Where it may come down: before the whole base.</summary>
    static readonly float[] spots = [-4.4f, -2, .4f, 2.8f];

    public BrickShape shape = null!;

    float goal;
    double landsAt;

    float Landing => Time.Now < landsAt ? goal : Transform.Position.X;

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        var from = Transform.Position with { Y = MathF.Max(Transform.Position.Y, MinHeight) };
        Transform.Position = from;
        (goal, landsAt) = (FindFreeX(), Time.Now + FlightSeconds);
        var offset = new Vector3(goal - from.X, -from.Y, 0);
        velocity = (offset / FlightSeconds - Physics.Gravity * FlightSeconds / 2) / ReleasedTossFraction;
        LetFall();
        velocity = default;
    }

    // Where the fewest others lie: a heap would hide what is built.
    float FindFreeX()
    {
        var others = Building.LooseBricks.OfType<MenuBrick>().Where(other => other != this && other.IsAlive()).ToArray();
        return spots.OrderBy(static _ => Chance.Value)
            .MinBy(spot => others.Sum(other => MathF.Max(SpotSpacing - MathF.Abs(other.Landing - spot), 0)));
    }
}
