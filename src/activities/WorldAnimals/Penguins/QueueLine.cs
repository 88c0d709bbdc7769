namespace Mobbi.WorldAnimals;

/// <summary>
/// Line of penguins along a path, sorted by distance from its start. Steps (<see cref="Step"/>) at the end of the line can lead up to the
/// slide.
/// </summary>
public sealed class QueueLine : Component
{
    /// <summary>Spacing between places in a line of penguins, in units.</summary>
    internal const float PlaceSpacing = 1.8f * Penguin.MinSpaceRadius;

    public Transform[] wayPoints = [];

    /// <summary>Steps at the end of the line, from the lowest to the highest. Empty if the line has no steps.</summary>
    public Step[] steps = [];

    /// <summary>Penguins in the line, from start to end. The last one is the next to leave.</summary>
    public List<Penguin> QueueingPenguins { get; } = [];

    public Line Line { get; private set; } = null!;

    /// <summary>Time at which a penguin last joined the line, in seconds. Negative infinity if none has.</summary>
    public double TimeOfLastAdd { get; private set; } = double.NegativeInfinity;

    protected override void OnCreated()
    {
        Line = new(wayPoints);
        for (int i = 0; i < steps.Length; i++) steps[i].Index = i;
    }

    public bool SpotAvailable() => QueueingPenguins.Count * PlaceSpacing < Line.Length;

    /// <summary>Returns the free place in the line nearest to a position, or the start of the line if there is no free place.</summary>
    public Vector3 GetClosestOpenQueueSpotPosition(Vector3 worldPoint)
    {
        float targetDistance = Line.GetDistanceFromStart(worldPoint);
        float closestDistance = 0;
        float minOffset = float.PositiveInfinity;
        float gapStart = 0;
        foreach (var penguin in QueueingPenguins)
        {
            ConsiderGap(gapStart, penguin.QueuedDistance - PlaceSpacing);
            gapStart = penguin.QueuedDistance + PlaceSpacing;
        }
        ConsiderGap(gapStart, Line.Length);
        return Line.GetPoint(closestDistance);

        void ConsiderGap(float start, float end)
        {
            if (end < start) return;
            float distance = Math.Clamp(targetDistance, start, end);
            float offset = MathF.Abs(distance - targetDistance);
            if (offset < minOffset)
            {
                closestDistance = distance;
                minOffset = offset;
            }
        }
    }

    public void Add(Penguin penguin) => Add(penguin, penguin.Transform.Position);

    /// <summary>Adds a penguin at the point of the line nearest to a position in world space.</summary>
    public void Add(Penguin penguin, Vector3 position)
    {
        penguin.QueuedDistance = Line.GetDistanceFromStart(position);
        penguin.IsQueueing = true;
        TimeOfLastAdd = Time.Now;
        int index = QueueingPenguins.FindIndex(other => other.QueuedDistance > penguin.QueuedDistance);
        if (index < 0) index = QueueingPenguins.Count;
        QueueingPenguins.Insert(index, penguin);
        Reindex();
    }

    public void Remove(Penguin penguin)
    {
        if (QueueingPenguins.Remove(penguin)) Reindex();
    }

    /// <summary>Updates <see cref="Penguin.QueueIndex"/> and <see cref="Penguin.NextPenguin"/> of all penguins in the line.</summary>
    public void Reindex()
    {
        for (int i = 0; i < QueueingPenguins.Count; i++)
        {
            QueueingPenguins[i].QueueIndex = i;
            QueueingPenguins[i].NextPenguin = i + 1 < QueueingPenguins.Count ? QueueingPenguins[i + 1] : null;
        }
    }
}
