using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Soap bubble. Pops when it is tapped or touches the ground or another object, and otherwise vanishes at the end of its lifetime.
/// </summary>
public class PoppingBubble : AbstractTappable, ITriggerEnter
{
    // How long a new bubble does not pop on contact, in seconds, so that it can leave the machine.
    const float SpawnSeconds = 1.2f;

    const float BlowSeconds = .3f;
    const float AirDrag = 2.5f;

    /// <summary>Range of the random lifetime, in seconds: minimum (X) and maximum (Y).</summary>
    public Vector2 lifetimeRange = new(4, 7.5f);

    /// <summary>Range of the random scale of a fully inflated bubble: minimum (X) and maximum (Y).</summary>
    public Vector2 scaleMultiplier = new(.4f, 1);

    /// <summary>Height above the ground at which the bubble pops, in units.</summary>
    public float groundPopHeight = .6f;

    /// <summary>Controller of the pool that the bubble belongs to.</summary>
    public PoppingBubbleController_TWSH bubbleController = null!;

    Coroutine? life;
    bool isSpawning;

    /// <summary>Velocity of the bubble, in units per second.</summary>
    public Vector3 Velocity { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A bubble that is created by its first emission has to stay active.
        if (!isSpawning) Vanish();
    }

    void Vanish()
    {
        life?.Stop();
        IsTappable = false;
        Object.IsActive = false;
    }

    public virtual void Spawn(Vector3 position)
    {
        isSpawning = true;
        Transform.SetPose(position, Quaternion.Identity);
        IsTappable = true;
        Object.IsActive = true;
        Restart(ref life,
            Float(GameRandom.Range(lifetimeRange.X, lifetimeRange.Y), GameRandom.Range(scaleMultiplier.X, scaleMultiplier.Y)));
    }

    IEnumerator<Wait> Float(float lifetime, float size)
    {
        float wobbleSpeed = 1.5f + GameRandom.Range(-.6f, .6f);
        float wobbleAmount = .05f + GameRandom.Range(0, .03f);
        for (float age = 0; age < lifetime; age += Time.Delta)
        {
            isSpawning = age < SpawnSeconds;
            float scale = size * Ease.OutBack.Evaluate(MathF.Min(.2f + age / BlowSeconds, 1));
            Transform.LocalScale = new Vector3(scale).Add(x: wobbleAmount * MathF.Sin(age * wobbleSpeed));
            Drift();
            if (Transform.Position.Y < groundPopHeight)
            {
                Pop();
                yield break;
            }
            yield return Wait.NextFrame;
        }
        Vanish();
    }

    void Drift()
    {
        Transform.Position += Velocity * Time.Delta;
        Velocity *= 1 - MathF.Min(Time.Delta * AirDrag, 1);
    }

    public virtual void Pop()
    {
        Sound.Restart(SFX.tsg_bubble_pop, Transform);
        bubbleController.Pop(Transform.Position, Transform.LocalScale);
        Vanish();
    }

    protected override void HandleTap() => Pop();

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!isSpawning && Object.IsActive) Pop();
    }
}
