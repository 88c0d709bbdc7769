using static Mobbi.FireRescue.WhoseHoseDirection;

namespace Mobbi.FireRescue;

/// <summary>
/// The nozzle at the end of the hose is its head. It peeks out of the wall, goes ahead of the finger, and slips into an outlet.
/// </summary>
sealed class HoseHead : Component
{
    // Shares of the way that are left after a second.
    const float MoveRetention = 1e-8f;
    const float TurnRetention = 1e-6f;

    // The size at which nobody sees it in its outlet.
    const float Hidden = .02f;

    const float SniffDegrees = 9;
    const float SniffsPerSecond = .45f;
    const float BlinkSeconds = .13f;
    const float WriggleSeconds = 1.2f;

    public WhoseHoseSystem board = null!;
    public ModelRenderer look = null!;
    public Model awake = null!;
    public Model blinking = null!;

    float heading;
    float untilBlink;
    float eagerness;
    Coroutine? wriggle;

    /// <summary>It wants to go on: twice it swells, and looks to both sides.</summary>
    public void Wriggle() => Over(ref wriggle, WriggleSeconds, progress => eagerness = MathF.Sin(MathF.Tau * progress));

    protected override void OnUpdate()
    {
        var last = board.Hose.Count > 0 ? board.Hose[^1] : null;
        bool isInside = last is not null && board.IsComplete;
        var ahead = last is null ? Right : isInside ? last.endDirection : Opposite(last.EnterDirection);
        var offset = DirectionOf(ahead);
        // Before the first brick it looks out of the wall.
        var brick = (last ?? board.startBrick).Transform;
        var position = brick.LocalPosition + new Vector3(offset, 0) * brick.LocalScale.X * (last is null ? -.5f : .5f);

        float moved = 1 - MathF.Pow(MoveRetention, Time.Delta);
        float angle = 1 - MathF.Pow(TurnRetention, Time.Delta);
        Transform.LocalPosition = Transform.LocalScale.X < Hidden ? position : Blend.Lerp(Transform.LocalPosition, position, moved);
        var size = isInside ? new(Hidden / 2) : brick.LocalScale * (1 + .5f * MathF.Abs(eagerness));
        Transform.LocalScale = Blend.Lerp(Transform.LocalScale, size, moved);
        heading += MathF.IEEERemainder(float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X)) - heading, 360) * angle;
        float sniff = SniffDegrees * MathF.Sin((float)Time.Now * SniffsPerSecond * MathF.Tau);
        Transform.LocalRotation = Angle.Euler(0, 0, heading + 30 * eagerness + sniff);
        Blink();
    }

    static WhoseHoseDirection Opposite(WhoseHoseDirection side) => side switch
    {
        Top => Bottom,
        Bottom => Top,
        Right => Left,
        _ => Right,
    };

    static Vector2 DirectionOf(WhoseHoseDirection side) => side switch
    {
        Top => Vector2.UnitY,
        Bottom => -Vector2.UnitY,
        Left => -Vector2.UnitX,
        _ => Vector2.UnitX,
    };

    void Blink()
    {
        untilBlink -= Time.Delta;
        look.Model = untilBlink < BlinkSeconds ? blinking : awake;
        if (untilBlink < 0) untilBlink = Chance.Range(2f, 4.5f);
    }
}
