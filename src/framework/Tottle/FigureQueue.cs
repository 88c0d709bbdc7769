using System.Collections;

namespace Mobbi.Tottle;

/// <summary>
/// Figures who wait their turn, each at a place of its own; the first is the head. Whoever is carried off or sat down keeps its place. What
/// they wait for, and when the head's turn comes, is for the owner to say.
/// </summary>
/// <example when="Meets people and animals" seen="TrainSetGo/StationStop">`FigureQueue&lt;T&gt;`</example>
public sealed class FigureQueue<T> : IReadOnlyList<T> where T : MobbiTottle
{
    // Within this distance one has arrived.
    const float ArrivalDistance = .3f;

    readonly List<T> figures = [];
    readonly Dictionary<T, (FigureTask Errand, Transform Place)> walks = [];

    public event Action<T>? Joined, Left;

    /// <summary>The head has walked up to the first place. It may be sent on an errand at once.</summary>
    public event Action<T>? HeadArrived;

    /// <summary>The head's comes first. Those who find none stay where they are until one is free.</summary>
    public List<Transform> Places { get; } = [];

    public T? Head => figures.Count > 0 ? figures[0] : null;

    public int Count => figures.Count;

    public T this[int index] => figures[index];

    public bool Contains(T figure) => figures.Contains(figure);

    /// <summary>False for one who waits here already.</summary>
    public bool Join(T figure)
    {
        if (Contains(figure)) return false;
        figures.Add(figure);
        Joined?.Invoke(figure);
        MoveUp();
        return true;
    }

    /// <summary>From anywhere in the queue, which closes the gap. False for one who does not wait here.</summary>
    public bool Leave(T figure)
    {
        if (!figures.Remove(figure)) return false;
        figure.QueuePlace = null;
        if (walks.Remove(figure, out var walk)) walk.Errand.Stop();
        Left?.Invoke(figure);
        MoveUp();
        return true;
    }

    /// <summary>Whose turn it is. A head who has sat down somewhere is dropped, and then it is nobody's turn this time.</summary>
    public T? CallNext()
    {
        // After a fright it no longer counts as sitting, though it is still on its seat.
        if (Head is not { } head || !(head.IsSitting || head.IsAttached)) return Head;
        Leave(head);
        return null;
    }

    /// <summary>Everybody walks to its place as soon as it is idle, except those who sit somewhere or run another's errand.</summary>
    public void MoveUp()
    {
        for (int i = 0; i < Math.Min(figures.Count, Places.Count); i++) Send(figures[i], Places[i]);
    }

    public IEnumerator<T> GetEnumerator() => figures.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void Send(T figure, Transform target)
    {
        figure.QueuePlace = target;
        bool isOnItsWay = walks.TryGetValue(figure, out var walk) && walk.Errand.IsRunning;
        if (isOnItsWay ? walk.Place == target : figure is { IsIdle: true, IsInQueue: true } || figure.IsBusy || figure.IsAttached) return;
        walks[figure] = (figure.Do(task => Walk(task, figure, target)), target);
    }

    IEnumerator<Wait> Walk(FigureTask task, T figure, Transform target)
    {
        yield return task.Seek(target, ArrivalDistance);
        // Those who wait show their faces, not their backs.
        if (Camera.Main is { } viewer) yield return task.TurnTo(viewer.Transform);
        if (figure == Head) HeadArrived?.Invoke(figure);
    }
}
