namespace Mobbi;

/// <summary>
/// Turns an <see cref="AbstractCharacter"/> towards a target in a three-quarter view. A new turn replaces the current one.
/// </summary>
sealed class CharacterTurn(AbstractCharacter character)
{
    readonly GenerationCounter generation = new();

    public void Cancel() => generation.Cancel();

    /// <summary>Whether the character has to turn to face a target: the angle exceeds <see cref="TurnStyle.MinAngle"/>.</summary>
    public bool IsNeededFor(Vector3 target, TurnStyle style)
    {
        var direction = (target - character.Transform.Position).With(y: 0);
        return Angle.Between(character.Transform.Forward with { Y = 0 }, direction) > style.MinAngle;
    }

    /// <summary>Coroutine that turns the character towards a target.</summary>
    /// <param name="onComplete">Called when the turn is complete. Not called if the character walks off, is picked up or turns elsewhere
    /// first.</param>
    public IEnumerator<Wait> FaceTarget(Vector3 target, TurnStyle style, Action? onComplete)
    {
        var thisTurn = generation.StartNew();
        var from = character.Transform.Rotation;
        var to = TurnStyle.GetThreeQuarterRotation(character.Transform.Position, target);
        if (style.Hops) character.SetTriggerBriefly("Jump", resetAfter: .15f);
        if (style.Delay > 0) yield return Wait.Seconds(style.Delay);
        yield return character.Over(style.Duration, progress =>
        {
            character.Transform.Rotation = Blend.Lerp(from, to, style.Ease?.Invoke(progress) ?? progress);
            character.ResetNeckRotations();
        }, onComplete: onComplete, asLongAs: () => thisTurn.IsCurrent && character.CurrentWalkSpeed == 0 && !character.IsDragged);
    }
}
