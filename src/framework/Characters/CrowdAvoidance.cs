using Mobbi.AttachPoints;
using Mobbi.Tottle;

namespace Mobbi;

/// <summary>
/// Keeps the characters of a scene from hiding each other. When two characters overlap on-screen, the one that arrived later walks to a
/// free position, unless it is busy. Characters at their initial position stay there. To react as soon as characters collide, add a
/// <see cref="TottleCollisionHandler"/>. Characters that are off-screen after the window has been resized are handled by
/// <see cref="OffscreenRecovery"/>.
/// </summary>
public sealed class CrowdAvoidance : Component
{
    /// <summary>
    /// Minimum movement between two checks for a character to count as walking, in units. Smaller movements come from animations.
    /// </summary>
    const float MinWalkDistance = .05f;

    /// <summary>Maximum distance from its initial position for a character to count as still being there, in units.</summary>
    const float InitialPositionTolerance = .4f;

    /// <summary>
    /// Time that others wait for a busy character to move away before they avoid it, in seconds. They avoid an attached one at once.
    /// </summary>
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
        bool isHeldInPlace = lastMovedAt < Time.Now && figure is IAttachable { IsAttached: true };
        return hasStoodLonger || isBusyForLong || isHeldInPlace;
    }

    /// <summary>Movement history of a character.</summary>
    /// <param name="InitialPosition">Position where the character was first detected.</param>
    /// <param name="Position">Last known position.</param>
    /// <param name="LastMovedAt">
    /// Game time at which the character last walked, in seconds. Negative infinity for a character at its initial position.
    /// </param>
    readonly record struct Movement(Vector3 InitialPosition, Vector3 Position, double LastMovedAt)
    {
        const double Never = double.NegativeInfinity;

        /// <summary>Whether the character has walked away from its initial position and is now standing still.</summary>
        public bool HasArrived => LastMovedAt != Never && LastMovedAt < Time.Now;

        public static Movement StartAt(Vector3 position) => new(InitialPosition: position, position, LastMovedAt: Never);

        /// <summary>Returns the movement history updated with the character's current position.</summary>
        public Movement UpdatedTo(Vector3 position)
        {
            bool isAtInitialPosition = Vector3.Distance(InitialPosition, position) < InitialPositionTolerance;
            if (isAtInitialPosition) return new(InitialPosition, position, LastMovedAt: Never);
            bool hasWalked = Vector3.Distance(Position, position) > MinWalkDistance;
            return hasWalked ? new(InitialPosition, position, LastMovedAt: Time.Now) : this;
        }
    }
}
