namespace Mobbi;

/// <summary>
/// Turns an <see cref="AbstractCharacter"/> to a three-quarter view, in the direction of a target. A new turn replaces the current one.
/// </summary>
sealed class CharacterTurn(AbstractCharacter figure)
{
    readonly GenerationCounter generation = new();

    public void Cancel() => generation.Cancel();

    /// <summary>Whether a target is far enough to the side of the character that the character should turn.</summary>
    public bool IsNeededFor(Vector3 target, TurnStyle style)
    {
        var direction = (target - figure.Transform.Position).With(y: 0);
        return Angle.Between(figure.Transform.Forward with { Y = 0 }, direction) > style.MinAngle;
    }

    /// <summary>Coroutine that turns the character towards a target.</summary>
    /// <param name="onComplete">Called when the turn is complete. Not called if the character walks off, is picked up or turns elsewhere
    /// first.</param>
    public IEnumerator<Wait> FaceTarget(Vector3 target, TurnStyle style, Action? onComplete)
    {
        var thisTurn = generation.StartNew();
        var from = figure.Transform.Rotation;
        var to = TurnStyle.GetThreeQuarterRotation(figure.Transform.Position, target);
        if (style.Hops) figure.SetTriggerBriefly("Jump", resetAfter: .15f);
        if (style.Delay > 0) yield return Wait.Seconds(style.Delay);
        yield return figure.Over(style.Duration, progress =>
        {
            figure.Transform.Rotation = Blend.Lerp(from, to, style.Ease?.Invoke(progress) ?? progress);
            figure.ResetNeckRotations();
        }, onComplete: onComplete, asLongAs: () => thisTurn.IsCurrent && figure.CurrentWalkSpeed == 0 && !figure.IsDragged);
    }
}
