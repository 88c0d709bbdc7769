using static Mobbi.FireRescue.WhoseHoseDirection;

namespace Mobbi.FireRescue;

/// <summary>
/// Nozzle with a face, at the end of the hose in the hose puzzle. Peeks out of the wall at first, follows the end of the hose, and finally
/// slips into an outlet.
/// </summary>
sealed class HoseHead : Component
{
    // Fraction of the nozzle's distance to its target position that remains after one second.
    const float MoveRetention = 1e-8f;

    // Fraction of the nozzle's angle to its target rotation that remains after one second.
    const float TurnRetention = 1e-6f;

    // Scale of the hose's nozzle at which it is so small that it is invisible.
    const float HiddenScale = .02f;

    const float SwayDegrees = 9;
    const float SwaysPerSecond = .45f;
    const float BlinkSeconds = .13f;
    const float WriggleSeconds = 1.2f;

    public WhoseHoseSystem board = null!;
    public ModelRenderer modelRenderer = null!;
    public Model openEyesModel = null!;
    public Model closedEyesModel = null!;

    float heading;
    float timeToBlink;
    float wriggleAmount;
    Coroutine? wriggle;

    bool IsHoseEmpty => board.Hose.Count == 0;

    bool IsInOutlet => !IsHoseEmpty && board.IsComplete;

    // Brick at which the hose ends or, while there is no hose yet, begins.
    WhoseHoseBrick Brick => IsHoseEmpty ? board.startBrick : board.Hose[^1];

    // Side of the brick at which the hose ends.
    WhoseHoseDirection ExitSide
    {
        get
        {
            if (IsHoseEmpty) return Right;
            return IsInOutlet ? Brick.endDirection : GetOpposite(Brick.EnterDirection);
        }
    }

    /// <summary>Makes the nozzle swell and wriggle, to prompt the player to extend the hose.</summary>
    public void AnimateWriggle() => Over(ref wriggle, WriggleSeconds, t => wriggleAmount = MathF.Sin(MathF.Tau * t));

    protected override void OnUpdate()
    {
        var direction = GetDirection(ExitSide);
        MoveToward(GetRestingPosition(direction), GetRestingScale());
        TurnToward(direction);
        UpdateBlink();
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
    Vector3 GetRestingPosition(Vector2 direction)
    {
        float exitEdge = IsHoseEmpty ? -.5f : .5f;
        return Brick.Transform.LocalPosition + new Vector3(direction, 0) * Brick.Transform.LocalScale.X * exitEdge;
    }

    Vector3 GetRestingScale() =>
        IsInOutlet ? new(HiddenScale / 2) : Brick.Transform.LocalScale * (1 + .5f * MathF.Abs(wriggleAmount));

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
        float sway = SwayDegrees * MathF.Sin((float)Time.Now * SwaysPerSecond * MathF.Tau);
        Transform.LocalRotation = Angle.Euler(0, 0, heading + 30 * wriggleAmount + sway);
    }

    void UpdateBlink()
    {
        timeToBlink -= Time.Delta;
        modelRenderer.Model = timeToBlink < BlinkSeconds ? closedEyesModel : openEyesModel;
        if (timeToBlink < 0) timeToBlink = GameRandom.Range(2f, 4.5f);
    }
}
