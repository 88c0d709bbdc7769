using Mobbi.Tottle;

namespace Mobbi;

/// <summary>
/// Prevents the figures of a scene from hiding each other. When two figures overlap on the screen, the one that arrived later moves to a
/// free position, unless it is busy. Figures at their initial position stay there. For a reaction as soon as figures collide, add a <see
/// cref="TottleCollisionHandler"/>. Figures that are off the screen after the window has been resized are handled by <see
/// cref="OffscreenRecovery"/>.
/// </summary>
public sealed class CrowdAvoidance : Component
{
    /// <summary>
    /// Movement threshold above which a figure is considered walking, in units. Smaller movements are caused by animations.
    /// </summary>
    const float MinWalkDistance = .05f;

    /// <summary>Distance tolerance for a figure at its initial position, in units.</summary>
    const float InitialPositionTolerance = .4f;

    /// <summary>Timeout after which other figures avoid a busy figure, instead of waiting for it to move away, in seconds.</summary>
    const float BusyTimeout = 5;

    static readonly Wait pause = Wait.Seconds(.5f);

    Dictionary<IRepositionable, Movement> movements = [];

    protected override void OnCreated() => this.Add<OffscreenRecovery>();

    protected override void OnStarted() => RunCoroutine(MonitorCrowd());

    IEnumerator<Wait> MonitorCrowd()
    {
        while (true)
        {
            yield return pause;
            if (!Object.Scene.IsOnScreen) continue;
            UpdatePositions();
            foreach (var figure in movements.Keys)
            {
                if (!IsInTheWay(figure)) continue;
                RunCoroutine(FreeSpaceSearch.MoveToFreeSpace(figure));
                // Only one figure moves at a time. Otherwise, two figures could choose the same position.
                yield return pause;
            }
        }
    }

    void UpdatePositions()
    {
        var previousMovements = movements;
        movements = [];
        foreach (var figure in Object.Scene.FindAll<IRepositionable>())
        {
            var position = figure.Transform.Position;
            movements[figure] = previousMovements.TryGetValue(figure, out var movement)
                ? movement.UpdatedTo(position)
                : Movement.StartAt(position);
        }
    }

    bool IsInTheWay(IRepositionable figure) => movements[figure].HasArrived && figure.CanStepAside
        && FreeSpaceSearch.OverlapsAnyone(figure, movements.Keys.Where(other => HasPriority(other, over: figure)));

    // Whether the first of two overlapping figures may stay, so that the other one has to move. Figures that have just arrived must not,
    // because they may still be landing or turning, and will move by themselves.
    bool HasPriority(IRepositionable figure, IRepositionable over)
    {
        double lastMovedAt = movements[figure].LastMovedAt;
        bool hasStoodLonger = lastMovedAt <= movements[over].LastMovedAt;
        bool isBusyForLong = lastMovedAt < Time.Now - BusyTimeout && !figure.CanStepAside;
        return hasStoodLonger || isBusyForLong;
    }

    /// <summary>Movement history of a figure.</summary>
    /// <param name="InitialPosition">Position at which the figure was first detected.</param>
    /// <param name="Position">Last known position.</param>
    /// <param name="LastMovedAt">
    /// Time at which the figure last walked, in seconds of game time. Negative infinity for a figure at its initial position.
    /// </param>
    readonly record struct Movement(Vector3 InitialPosition, Vector3 Position, double LastMovedAt)
    {
        const double Never = double.NegativeInfinity;

        /// <summary>Whether the figure has walked to another position and now stands still.</summary>
        public bool HasArrived => LastMovedAt != Never && LastMovedAt < Time.Now;

        public static Movement StartAt(Vector3 position) => new(InitialPosition: position, position, LastMovedAt: Never);

        /// <summary>Returns the movement of the figure, updated to its current position.</summary>
        public Movement UpdatedTo(Vector3 position)
        {
            bool isAtInitialPosition = Vector3.Distance(InitialPosition, position) < InitialPositionTolerance;
            if (isAtInitialPosition) return new(InitialPosition, position, LastMovedAt: Never);
            bool hasWalked = Vector3.Distance(Position, position) > MinWalkDistance;
            return hasWalked ? new(InitialPosition, position, LastMovedAt: Time.Now) : this;
        }
    }
}
