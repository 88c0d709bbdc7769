using static Mobbi.FireRescue.WhoseHoseDirection;

namespace Mobbi.FireRescue;

/// <summary>
/// Component for the nozzle with a face at the end of the hose in the hose puzzle. At first, it looks out of the wall. Then it moves with
/// the end of the hose, until it slips into an outlet.
/// </summary>
sealed class HoseHead : Component
{
    // Fraction of the nozzle's distance to its target position that remains after one second.
    const float MoveRetention = 1e-8f;

    // Fraction of the nozzle's angle to its target rotation that remains after one second.
    const float TurnRetention = 1e-6f;

    // Scale of the hose's nozzle at which it is so small that it is invisible.
    const float HiddenScale = .02f;

    const float SniffDegrees = 9;
    const float SniffsPerSecond = .45f;
    const float BlinkSeconds = .13f;
    const float WriggleSeconds = 1.2f;

    public WhoseHoseSystem board = null!;
    public ModelRenderer look = null!;
    public Model openEyesModel = null!;
    public Model closedEyesModel = null!;

    float heading;
    float timeToBlink;
    float wriggleAmount;
    Coroutine? wriggle;

    /// <summary>Plays an animation that prompts the player to continue the hose: the nozzle swells twice and turns to both sides.</summary>
    public void AnimateWriggle() => Over(ref wriggle, WriggleSeconds, t => wriggleAmount = MathF.Sin(MathF.Tau * t));

    protected override void OnUpdate()
    {
        var lastBrick = board.Hose.Count > 0 ? board.Hose[^1] : null;
        bool isInOutlet = lastBrick is not null && board.IsComplete;
        var direction = GetDirection(GetExitSide(lastBrick, isInOutlet));
        var brick = lastBrick ?? board.startBrick;
        MoveToward(GetRestingPosition(brick, direction, isHoseEmpty: lastBrick is null), GetScale(brick, isInOutlet));
        TurnToward(direction);
        UpdateBlink();
    }

    static WhoseHoseDirection GetExitSide(WhoseHoseBrick? lastBrick, bool isInOutlet)
    {
        if (lastBrick is null) return Right;
        return isInOutlet ? lastBrick.endDirection : GetOpposite(lastBrick.EnterDirection);
    }

    static WhoseHoseDirection GetOpposite(WhoseHoseDirection side) => side switch
    {
        Top => Bottom,
        Bottom => Top,
        Right => Left,
        _ => Right,
    };

    static Vector2 GetDirection(WhoseHoseDirection side) => side switch
    {
        Top => Vector2.UnitY,
        Bottom => -Vector2.UnitY,
        Left => -Vector2.UnitX,
        _ => Vector2.UnitX,
    };

    // Returns the position at the end of the hose. While there is no hose yet, the nozzle looks out of the wall beside the start brick.
    static Vector3 GetRestingPosition(WhoseHoseBrick brick, Vector2 direction, bool isHoseEmpty)
    {
        float exitEdge = isHoseEmpty ? -.5f : .5f;
        return brick.Transform.LocalPosition + new Vector3(direction, 0) * brick.Transform.LocalScale.X * exitEdge;
    }

    Vector3 GetScale(WhoseHoseBrick brick, bool isInOutlet) =>
        isInOutlet ? new(HiddenScale / 2) : brick.Transform.LocalScale * (1 + .5f * MathF.Abs(wriggleAmount));

    void MoveToward(Vector3 position, Vector3 scale)
    {
        float progress = 1 - MathF.Pow(MoveRetention, Time.Delta);
        bool isHidden = Transform.LocalScale.X < HiddenScale;
        Transform.LocalPosition = isHidden ? position : Blend.Lerp(Transform.LocalPosition, position, progress);
        Transform.LocalScale = Blend.Lerp(Transform.LocalScale, scale, progress);
    }

    void TurnToward(Vector2 direction)
    {
        float targetHeading = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
        float progress = 1 - MathF.Pow(TurnRetention, Time.Delta);
        heading += MathF.IEEERemainder(targetHeading - heading, 360) * progress;
        float sniff = SniffDegrees * MathF.Sin((float)Time.Now * SniffsPerSecond * MathF.Tau);
        Transform.LocalRotation = Angle.Euler(0, 0, heading + 30 * wriggleAmount + sniff);
    }

    void UpdateBlink()
    {
        timeToBlink -= Time.Delta;
        look.Model = timeToBlink < BlinkSeconds ? closedEyesModel : openEyesModel;
        if (timeToBlink < 0) timeToBlink = GameRandom.Range(2f, 4.5f);
    }
}
