using System.Collections;

namespace Mobbi.Tottle;

/// <summary>
/// Queue of figures that wait in line, each at its own position (<see cref="Places"/>). A figure that is dragged away or seated keeps its
/// place in the queue. The owner of the queue decides when the first figure can leave.
/// </summary>
/// <example section="Characters" seen="TrainSetGo/StationStop">`queue.Join(figure)`, `queue.CallNext()`</example>
public sealed class FigureQueue<T> : IReadOnlyList<T> where T : MobbiTottle
{
    // Distance tolerance for a figure at its waiting position, in units.
    const float ArrivalDistance = .3f;

    readonly List<T> figures = [];
    readonly Dictionary<T, FigureTask> walkTasks = [];

    public event Action<T>? Joined, Left;

    /// <summary>Raised when the first figure in the queue has arrived at the front. Listeners can give the figure another task.</summary>
    public event Action<T>? HeadArrived;

    /// <summary>
    /// Waiting positions for the figures, from the front of the queue to the back. If there are too few, the remaining figures stay where
    /// they are.
    /// </summary>
    public List<Transform> Places { get; } = [];

    public T? Head => figures.Count > 0 ? figures[0] : null;

    public int Count => figures.Count;

    public T this[int index] => figures[index];

    public bool Contains(T figure) => figures.Contains(figure);

    /// <summary>Adds a figure to the end of the queue. Returns false if it is already in the queue.</summary>
    public bool Join(T figure)
    {
        if (Contains(figure)) return false;
        figures.Add(figure);
        Joined?.Invoke(figure);
        MoveUp();
        return true;
    }

    /// <summary>Removes a figure from the queue, and makes those behind it move up. Returns false if it is not in the queue.</summary>
    public bool Leave(T figure)
    {
        if (!figures.Remove(figure)) return false;
        figure.QueuePlace = null;
        if (walkTasks.Remove(figure, out var walk)) walk.Stop();
        Left?.Invoke(figure);
        MoveUp();
        return true;
    }

    /// <summary>
    /// Returns the first figure in the queue, without removing it. Returns null if the queue is empty. If the first figure is seated,
    /// removes it and returns null.
    /// </summary>
    public T? CallNext()
    {
        if (Head is not { } head) return null;
        // A frightened figure is not in a sitting state, although it is still attached to its seat.
        bool isSeated = head.IsSitting || head.IsAttached;
        if (!isSeated) return head;
        Leave(head);
        return null;
    }

    /// <summary>
    /// Makes all figures in the queue walk to their waiting positions, except those that are seated or busy with another task.
    /// </summary>
    public void MoveUp()
    {
        for (int i = 0; i < Math.Min(figures.Count, Places.Count); i++) SendToPlace(figures[i], Places[i]);
    }

    public IEnumerator<T> GetEnumerator() => figures.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void SendToPlace(T figure, Transform place)
    {
        bool isNewPlace = place != figure.QueuePlace;
        figure.QueuePlace = place;
        bool isWalking = walkTasks.TryGetValue(figure, out var walk) && walk.IsRunning;
        bool mustStartWalking = isWalking ? isNewPlace : !HasArrivedOrIsBusy(figure);
        if (mustStartWalking) walkTasks[figure] = figure.StartTask(task => WalkTo(place, task, figure));
    }

    static bool HasArrivedOrIsBusy(T figure) =>
        figure is { IsIdle: true, IsInQueue: true } || figure.IsBusy || figure.IsAttached;

    IEnumerator<Wait> WalkTo(Transform place, FigureTask task, T figure)
    {
        yield return task.Seek(place, ArrivalDistance);
        // Waiting figures face the camera.
        if (Camera.Main is { } camera) yield return task.TurnTo(camera.Transform);
        if (figure == Head) HeadArrived?.Invoke(figure);
    }
}
