namespace Mobbi.CreativeBuilding;

/// <summary>A brick of free building. The menu stands at the side, so one that is tapped there is tossed out before the building.</summary>
public sealed class MenuBrick : KiroBrick
{
    /// <summary>Lower than this it would come out of the ground.</summary>
    const float Lowest = 1.5f;

    /// <summary>Seconds in the air, and the share of a toss that is left to a brick that is let go.</summary>
    const float Flight = 1.1f, Kept = .85f;

    /// <summary>Where it comes down: before the whole base.</summary>
    const float Left = -4.5f, Right = 3;

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        var from = Transform.Position with { Y = MathF.Max(Transform.Position.Y, Lowest) };
        Transform.Position = from;
        var way = new Vector3(Chance.Between(Left, Right) - from.X, -from.Y, 0);
        velocity = (way / Flight - Physics.Gravity * Flight / 2) / Kept;
        LetFall();
        velocity = default;
        Sound.Play("brick_whoosh", Transform);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        Sound.Play("brick_tap", Transform);
    }
}
