namespace Mobbi.WorldAnimals;

/// <summary>A line in which penguins stand, each at its distance from the start. It may lead to steps.</summary>
public sealed class QueueLine : Component
{
    /// <summary>From one place to the next.</summary>
    const float PlaceSpacing = 1.8f * Penguin.MinSpaceRadius;

    public Transform[] wayPoints = [];

    /// <summary>From the lowest up.</summary>
    public Step[] steps = [];

    /// <summary>The one who is next comes last.</summary>
    public List<Penguin> QueueingPenguins { get; } = [];

    public Line Line { get; private set; } = null!;

    public double TimeOfLastAdd { get; private set; } = double.NegativeInfinity;

    public void Add(Penguin penguin) => Add(penguin, penguin.Transform.Position);

    /// <summary>Puts it where the line is nearest to a place.</summary>
    public void Add(Penguin penguin, Vector3 worldPos)
    {
        penguin.QueuedDistance = Line.GetDistanceFromStart(worldPos);
        penguin.IsQueueing = true;
        TimeOfLastAdd = Time.Now;
        int ahead = QueueingPenguins.FindIndex(other => other.QueuedDistance > penguin.QueuedDistance);
        QueueingPenguins.Insert(ahead < 0 ? QueueingPenguins.Count : ahead, penguin);
        Reindex();
    }

    public void Remove(Penguin penguin)
    {
        if (QueueingPenguins.Remove(penguin)) Reindex();
    }

    public void Reindex()
    {
        for (int i = 0; i < QueueingPenguins.Count; i++)
        {
            QueueingPenguins[i].QueueIndex = i;
            QueueingPenguins[i].NextPenguin = i + 1 < QueueingPenguins.Count ? QueueingPenguins[i + 1] : null;
        }
    }

    public bool SpotAvailable() => QueueingPenguins.Count * PlaceSpacing < Line.Length;

    /// <summary>The nearest point of the line that has room; its start, if there is none.</summary>
    public Vector3 GetClosestOpenQueueSpotPosition(Vector3 worldPoint)
    {
        float wanted = Line.GetDistanceFromStart(worldPoint);
        float best = 0;
        float min = float.PositiveInfinity;
        float from = 0;
        foreach (var penguin in QueueingPenguins)
        {
            Try(from, penguin.QueuedDistance - PlaceSpacing);
            from = penguin.QueuedDistance + PlaceSpacing;
        }
        Try(from, Line.Length);
        return Line.GetPoint(best);

        void Try(float start, float end)
        {
            if (end < start) return;
            float spot = Math.Clamp(wanted, start, end);
            float away = MathF.Abs(spot - wanted);
            if (away < min)
            {
                best = spot;
                min = away;
            }
        }
    }

    protected override void OnCreated()
    {
        Line = new(wayPoints);
        for (int i = 0; i < steps.Length; i++) steps[i].Index = i;
    }
}
