namespace Mobbi;

/// <summary>
/// An <see cref="Tottle.FigureTask"/> for an older person or animal: a job of several steps, written as one routine. It ends early when a
/// finger takes the figure, when that lets go or is given another one, and when a step is refused. Its <c>finally</c> blocks run and its
/// <see cref="Reservations"/> are given back however it ends.
/// </summary>
public sealed class CharacterTask : AbstractTask
{
    internal CharacterTask(AbstractCharacter figure) => Figure = figure;

    public AbstractCharacter Figure { get; }

    /// <summary>What is taken for as long as this errand lasts.</summary>
    public Reservations Reservations { get; } = new();

    /// <summary>Such as to watch something. The figure still makes room for others, as if it stood idle.</summary>
    public bool CanBeDoneAnywhere { get; set; }

    protected override bool IsReadyForNextStep => Figure.CanWalk() && !Figure.Motions.IsUnderWay;

    /// <summary>Keeps a peg for the figure while it is on its way there. False if the peg is taken or shut.</summary>
    public bool Reserve(BaseSnapPeg peg) => Figure.Reserve(peg, Reservations);

    /// <inheritdoc cref="CharacterMotions.GoTo"/>
    public Wait GoTo(Vector3 destination, float? speed = null) =>
        Step(onComplete => Figure.Motions.GoTo(destination, onComplete, speed: speed));

    /// <inheritdoc cref="CharacterMotions.TurnTo"/>
    public Wait TurnTo(Transform target, TurnStyle? style = null) =>
        Step(onComplete => Figure.Motions.TurnTo(target.Position, onComplete, style: style));

    /// <inheritdoc cref="CharacterMotions.HopTo"/>
    public Wait HopTo(Transform target, HopStyle? style = null) =>
        Step(onComplete => Figure.Motions.HopTo(target, onComplete, style: style));

    /// <inheritdoc cref="CharacterMotions.HopOnto"/>
    public Wait HopOnto(BaseSnapPeg peg, HopStyle? style = null) =>
        Step(onComplete => Figure.Motions.HopOnto(peg, onComplete, style: style));

    /// <inheritdoc cref="CharacterMotions.PlayAnimation"/>
    public Wait PlayAnimation(string trigger) => Step(onComplete => Figure.Motions.PlayAnimation(trigger, onComplete));

    internal void Start(Func<CharacterTask, IEnumerator<Wait>> job) => Start(Figure, job(this));

    private protected override void HandleEnd()
    {
        // One that has sent its figure on the next errand ends after that has begun, and must not stop its first step.
        if (!Figure.Motions.IsHopping && !Figure.IsBusy) Figure.Motions.Stop();
        Reservations.ReleaseAll();
    }
}
