using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A soap bubble. It bursts at a tap, on the ground and on whatever it meets; left in peace, it is gone after a while.</summary>
public class PoppingBubble : AbstractTappable, ITriggerEnter
{
    // For this long nothing that it meets bursts it: it has to get away from where it was blown.
    const float SpawnSeconds = 1.2f;

    const float BlowSeconds = .3f;
    const float AirDrag = 2.5f;

    /// <summary>Least and most: seconds that it lasts, and its size.⧉2</summary>
    public Vector2 lifetimeRange = new(4, 7.5f);
    public Vector2 scaleMultiplier = new(.4f, 1);

    public float groundPopHeight = .6f;

    /// <summary>Shows its burst.</summary>
    public PoppingBubbleController_TWSH bubbleController = null!;

    Coroutine? life;
    bool isSpawning;

    /// <summary>Units a second.</summary>
    public Vector3 Velocity { get; set; }

    public virtual void Spawn(Vector3 position)
    {
        isSpawning = true;
        Transform.SetPose(position, Quaternion.Identity);
        IsTappable = true;
        Object.IsActive = true;
        Restart(ref life, Float(Chance.Range(lifetimeRange.X, lifetimeRange.Y), Chance.Range(scaleMultiplier.X, scaleMultiplier.Y)));
    }

    public virtual void Pop()
    {
        Sound.Restart(SFX.tsg_bubble_pop, Transform);
        bubbleController.Pop(Transform.Position, Transform.LocalScale);
        Vanish();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // One that has slept until its first flight must not miss it.
        if (!isSpawning) Vanish();
    }

    protected override void HandleTap() => Pop();

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!isSpawning && Object.IsActive) Pop();
    }

    IEnumerator<Wait> Float(float lifetime, float size)
    {
        float speed = 1.5f + Chance.Range(-.6f, .6f);
        float swell = .05f + Chance.Range(0, .03f);
        for (float age = 0; age < lifetime; age += Time.Delta)
        {
            isSpawning = age < SpawnSeconds;
            Transform.LocalScale = new Vector3(size * Ease.OutBack.Evaluate(MathF.Min(.2f + age / BlowSeconds, 1)))
                .Add(x: swell * MathF.Sin(age * speed));
            Transform.Position += Velocity * Time.Delta;
            Velocity *= 1 - MathF.Min(Time.Delta * AirDrag, 1);
            if (Transform.Position.Y < groundPopHeight)
            {
                Pop();
                yield break;
            }
            yield return Wait.Frame;
        }
        Vanish();
    }

    void Vanish()
    {
        life?.Stop();
        IsTappable = false;
        Object.IsActive = false;
    }
}
