namespace Mobbi.SchoolDays;

/// <summary>Visit of a figure to playground equipment: the run-up, the jump onto it, and the hop off.</summary>
sealed class EquipmentVisit(Tottle_BELL figure)
{
    /// <summary>
    /// Distance from which the figure jumps onto playground equipment, in units. Large enough to stop the figure from walking through it.
    /// </summary>
    const float RunUpDistance = 4;

    /// <summary>Distance from which the figure jumps into the toy rocket, in units.</summary>
    const float RocketRunUpDistance = 5;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>
    /// Task coroutine: the figure runs to the playground equipment and jumps onto it. If another figure gets there first, it goes to other
    /// equipment or, if everything is occupied, back to its home position.
    /// </summary>
    public IEnumerator<Wait> RunAndJumpOnto(FigureTask task, AttachPoint attachPoint, Tottle_BELL.PlaygroundArea area)
    {
        bool isRocket = area == Tottle_BELL.PlaygroundArea.Rocket;
        if (isRocket) Yard.rocket.door.OpenDoor();
        yield return task.TurnTo(attachPoint.Transform);
        yield return task.Seek(attachPoint.Transform, isRocket ? RocketRunUpDistance : RunUpDistance, doRun: true);
        // The swing must hang still before the figure can jump onto it.
        if (area == Tottle_BELL.PlaygroundArea.Swing) yield return Yard.swing.ComeToRest();
        if (attachPoint.IsAvailable) yield return figure.HopOnto(task, attachPoint, seconds: 1, height: 1);
        else yield return task.Run(GoElsewhere(task));
    }

    IEnumerator<Wait> GoElsewhere(FigureTask task) => Yard.GetRandomPlaygroundAreaAttachpoint(figure) is { } free
        ? RunAndJumpOnto(task, free.Point, free.Area)
        : figure.RunToStandingPoint(task);

    /// <summary>Makes the figure hop off the playground equipment and onto the ground in front of it.</summary>
    public Wait HopOff(FigureTask task) => figure.CurrentPlaygroundArea switch
    {
        Tottle_BELL.PlaygroundArea.Whale => figure.HopTo(task, () => figure.GetFloorPosition(x: 0, z: -3), seconds: 1, height: 1),
        Tottle_BELL.PlaygroundArea.SeeSaw => figure.HopTo(task, () => figure.GetFloorPosition(x: 0, z: -2), seconds: .3f, height: 1),
        _ => figure.HopTo(task, () => Yard.swingJumpPoint.Position, seconds: .3f, height: 1),
    };
}
