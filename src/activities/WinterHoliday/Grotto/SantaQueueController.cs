namespace Mobbi.WinterHoliday;

/// <summary>
/// Queue of kids waiting for Santa's presents. The first kid gets the next present. The queue extends along the z axis of this object.
/// </summary>
public sealed class SantaQueueController : Component
{
    static readonly WorldSingleton<SantaQueueController> instances = new();

    /// <summary>Spacing between neighbouring kids in the queue, in units.</summary>
    public float spacing = .5f;

    /// <summary>Queue length at which no more kids are added.</summary>
    public int maxQueueLength = 3;

    /// <summary>Kids in the queue, from first to last.</summary>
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

    /// <summary>Removes a kid from the queue. The kids behind move up.</summary>
    public void RemoveQueueingHuman(QueueingHuman kid)
    {
        if (!QueueingHumans.Remove(kid)) return;
        for (int i = 0; i < QueueingHumans.Count; i++) QueueingHumans[i].SetQueueIndex(i);
    }

    public Vector3 GetQueuePosition(int queueIndex) => Transform.Position + Transform.Forward * (spacing * queueIndex);

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);
}
