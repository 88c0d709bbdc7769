namespace Mobbi;

/// <summary>
/// Multi-step task for an <see cref="AbstractCharacter"/>, written as a single coroutine. Counterpart of <see cref="Tottle.FigureTask"/>
/// for a <see cref="Tottle.MobbiTottle"/>. Ends early if the character is dragged or starts another task, if
/// <see cref="AbstractCharacter.LetGo"/> is called, or if a step fails. In any case, the coroutine's <c>finally</c> blocks run and the
/// task's <see cref="Reservations"/> are released.
/// </summary>
public sealed class CharacterTask : AbstractTask
{
    internal CharacterTask(AbstractCharacter character) => Character = character;

    public AbstractCharacter Character { get; }

    /// <summary>Resources reserved for the character until the task ends.</summary>
    public Reservations Reservations { get; } = new();

    /// <summary>Whether the character may step aside for others during the task, for example while it is watching something.</summary>
    public bool AllowsSteppingAside { get; set; }

    protected override bool IsReadyForNextStep => Character.CanWalk() && !Character.Motions.IsMoving;

    /// <summary>Reserves a peg for the character until the task ends. Returns false if the peg is occupied or unavailable.</summary>
    public bool TryReserve(BaseSnapPeg peg) => Character.TryReserve(peg, Reservations);

    /// <inheritdoc cref="CharacterMotions.GoTo"/>
    public Wait GoTo(Vector3 destination, float? speed = null) =>
        Step(onComplete => Character.Motions.GoTo(destination, onComplete, speed: speed));

    /// <inheritdoc cref="CharacterMotions.TurnTo"/>
    public Wait TurnTo(Transform target, TurnStyle? style = null) =>
        Step(onComplete => Character.Motions.TurnTo(target.Position, onComplete, style: style));

    /// <inheritdoc cref="CharacterMotions.HopTo"/>
    public Wait HopTo(Transform target, HopStyle? style = null) =>
        Step(onComplete => Character.Motions.HopTo(target, onComplete, style: style));

    /// <inheritdoc cref="CharacterMotions.HopOnto"/>
    public Wait HopOnto(BaseSnapPeg peg, HopStyle? style = null) =>
        Step(onComplete => Character.Motions.HopOnto(peg, onComplete, style: style));

    /// <inheritdoc cref="CharacterMotions.PlayAnimation"/>
    public Wait PlayAnimation(string trigger) => Step(onComplete => Character.Motions.PlayAnimation(trigger, onComplete));

    internal void Start(Func<CharacterTask, IEnumerator<Wait>> job) => Start(Character, job(this));

    private protected override void HandleEnd()
    {
        // The task may have started the character's next task, whose first motion must not be stopped.
        if (!Character.Motions.IsHopping && !Character.IsBusy) Character.Motions.Stop();
        Reservations.ReleaseAll();
    }
}
