namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Movement of a character that has slipped on the ice. It slides in a straight line and spins, and gradually slows down.
/// </summary>
sealed class IceSlip
{
    const float MoveFriction = 4;
    const float SpinFriction = 8;

    readonly WW_Character character;
    readonly Vector3 direction;
    float currentIceSpeed;
    float spin;

    /// <param name="bump">Horizontal velocity of the bump that made the character slip. If zero, the direction is random.</param>
    public IceSlip(WW_Character character, Vector3 bump)
    {
        this.character = character;
        direction = bump == default ? GetRandomDirection() : bump.Normalized();
        currentIceSpeed = Math.Clamp(bump.Length(), .5f * character.maxIceSpeed, .85f * character.maxIceSpeed);
        spin = MathF.Max(currentIceSpeed, 1.5f) * (GameRandom.Happens(.5f) ? 90 : -90);
    }

    public bool IsMoving => currentIceSpeed > 0;

    /// <summary>Moves and rotates the character by one frame.</summary>
    public void Update()
    {
        character.ResetNeckRotations();
        Move();
        Spin();
    }

    static Vector3 GetRandomDirection()
    {
        float angle = GameRandom.Range(0, 360f);
        return Vector3.Transform(Vector3.UnitX, Angle.Euler(0, angle, 0));
    }

    void Move()
    {
        currentIceSpeed = currentIceSpeed.MoveToward(0, character.iceFriction * MoveFriction * Time.Delta);
        var position = character.Transform.Position + direction * (currentIceSpeed * Time.Delta);
        character.Transform.Position = Vector3.Clamp(position, character.playArea.Min, character.playArea.Max);
    }

    void Spin()
    {
        spin -= character.iceFriction * SpinFriction * Time.Delta;
        character.Transform.Rotate(y: spin * Time.Delta);
    }
}
