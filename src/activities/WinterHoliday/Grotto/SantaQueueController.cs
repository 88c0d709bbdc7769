namespace Mobbi.WinterHoliday;

/// <summary>
/// Component for the queue of children who wait for Santa's presents. The first child gets the next present. The queue extends along the z
/// axis of this object.
/// </summary>
public sealed class SantaQueueController : Component
{
    static readonly WorldSingleton<SantaQueueController> instances = new();

    /// <summary>Distance between two neighbouring children in the queue, in units.</summary>
    public float spacing = .5f;

    /// <summary>Queue length at which no more children are added.</summary>
    public int maxQueueLength = 3;

    /// <summary>Children in the queue, starting with the first.</summary>
    public readonly List<QueueingHuman> QueueingHumans = [];

    public static SantaQueueController Instance => instances.Current!;

    public QueueingHuman? First => QueueingHumans.FirstOrDefault();

    public bool QueueContainsModelWithID(int modelID) => QueueingHumans.Exists(kid => kid.modelID == modelID);

    public void AddQueueingHuman(QueueingHuman kid)
    {
        if (QueueingHumans.Contains(kid)) return;
        QueueingHumans.Add(kid);
        kid.SetQueueIndex(QueueingHumans.Count - 1);
    }

    /// <summary>Removes a child from the queue. The children behind this child move up.</summary>
    public void RemoveQueueingHuman(QueueingHuman kid)
    {
        if (!QueueingHumans.Remove(kid)) return;
        for (int i = 0; i < QueueingHumans.Count; i++) QueueingHumans[i].SetQueueIndex(i);
    }

    public Vector3 GetQueuePosition(int queueIndex) => Transform.Position + Transform.Forward * (spacing * queueIndex);

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);
}
