namespace Mobbi.CreativeBuilding;

/// <summary>A brick of free building. The menu stands at the side, so one that is tapped there is tossed out before the building.</summary>
public sealed class MenuBrick : KiroBrick
{
    /// <summary>Lower than this it would come out of the ground.</summary>
    const float Lowest = 1.5f;

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        var from = Transform.Position with { Y = MathF.Max(Transform.Position.Y, Lowest) };
        float seconds = MathF.Sqrt(2 * from.Y / -Physics.Gravity.Y) + .35f;
        Transform.Position = from;
        velocity = new((Chance.Between(-4, 2f) - from.X) / seconds, 3, 0);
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
