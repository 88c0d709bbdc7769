namespace Mobbi.WinterHoliday;

/// <summary>
/// The line of children, the first of whom gets the next present. Its object looks along the line, from the front to the end.
/// </summary>
public sealed class SantaQueueController : Component
{
    static readonly WorldSingleton<SantaQueueController> instances = new();

    public float spacing = .5f;

    /// <summary>How many children the grotto keeps in it.</summary>
    public int maxQueueLength = 3;

    /// <summary>The first one first.</summary>
    public readonly List<QueueingHuman> QueueingHumans = [];

    public static SantaQueueController Instance => instances.Current!;

    public QueueingHuman? First => QueueingHumans.FirstOrDefault();

    public bool QueueContainsModelWithID(int modelID) => QueueingHumans.Exists(child => child.modelID == modelID);

    public void AddQueueingHuman(QueueingHuman kid)
    {
        if (QueueingHumans.Contains(kid)) return;
        QueueingHumans.Add(kid);
        kid.SetQueueIndex(QueueingHumans.Count - 1);
    }

    /// <summary>All behind move up.</summary>
    public void RemoveQueueingHuman(QueueingHuman kid)
    {
        if (!QueueingHumans.Remove(kid)) return;
        for (int i = 0; i < QueueingHumans.Count; i++) QueueingHumans[i].SetQueueIndex(i);
    }

    public Vector3 GetQueuePosition(int queueIndex) => Transform.Position + Transform.Forward * (spacing * queueIndex);

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);
}
