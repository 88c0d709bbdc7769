using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>Pug in the park. Follows dragged pizzas, eats pizzas on the ground, and chases the squirrel.</summary>
public sealed class PizzaParkPug : Animal
{
    /// <summary>Minimum interval between whines, in seconds.</summary>
    const float MinTimeBetweenMoans = 2;

    static readonly int tailSwishHash = Animator.Hash("TailSwish");
    static readonly int eatStateHash = Animator.Hash("Eat");

    /// <summary>Paths for chasing the squirrel, used in turn.</summary>
    public SquirrelPath[] paths = [];

    /// <summary>Z position where the pug is dragged and follows pizzas.</summary>
    public float zPos;

    public EatingParticles eatingParticles = null!;

    readonly GenerationCounter tasks = new();
    Coroutine? turning;
    int pathIndex = -1;
    Pizza? pizzaBeingEaten;
    double lastMoanTime = double.NegativeInfinity;

    public bool IsEating => pizzaBeingEaten.IsAlive();

    static PizzaParkController Park => PizzaParkController.Instance!;

    protected override void OnStarted()
    {
        base.OnStarted();
        RunCoroutine(SwishTailPeriodically());
        FlickEarsOccasionally();
    }

    IEnumerator<Wait> SwishTailPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(4, 8f));
            SwishTail();
        }
    }

    public void Bark(int numTimes)
    {
        for (int i = 0; i < numTimes; i++) PlayIfVisible(AudioId.Pug_Barks);
    }

    void PlayIfVisible(AudioId sound)
    {
        if (IsVisible) Park.PlayAudio(sound);
    }

    public void Grunt() => PlayIfVisible(AudioId.Pug_Grunts);

    public void Munch() => PlayIfVisible(AudioId.Pug_Munchs);

    public void Moan()
    {
        if (Time.Now - lastMoanTime < MinTimeBetweenMoans || !IsVisible) return;
        lastMoanTime = Time.Now;
        PlayIfVisible(AudioId.Pug_Whines);
    }

    public void SwishTail()
    {
        if (!animator.IsInState(tailSwishHash, animator.Controller.Layers.Count - 1)) animator.SetTrigger(tailSwishHash);
    }

    public void TurnTo(Transform target) => Restart(ref turning, TurnToCoroutine(target.Position));

    IEnumerator<Wait> TurnToCoroutine(Vector3 target)
    {
        animator.SetTrigger(jumpHash);
        Quaternion from = Transform.Rotation;
        Quaternion to = Angle.LookRotation((target - Transform.Position).With(y: 0));
        yield return Over(Angle.Between(from, to) / 360, progress =>
        {
            ResetNeckRotations();
            Transform.Rotation = Blend.Lerp(from, to, Easing.Quadratic.InOut(progress));
            SwishTail();
        }, asLongAs: () => !isDragged);
    }

    public void TakeNextPath(Transform lookTarget)
    {
        if (CanWalk() && !IsEating) RunCoroutine(TakeNextPathCoroutine(lookTarget));
    }

    IEnumerator<Wait> TakeNextPathCoroutine(Transform lookTarget)
    {
        var task = tasks.StartNew();
        pathIndex = (pathIndex + 1) % paths.Length;
        StopWalking();
        TurnTo(lookTarget);
        yield return Wait.Seconds(.2f);
        foreach (var point in paths[pathIndex].wayPoints.Skip(1))
        {
            if (!task.IsCurrent) yield break;
            animator.SetTrigger(jumpHash);
            yield return SquirrelPath.Hop(Transform, point, height: .1f, seconds: .5f, asLongAs: () => task.IsCurrent);
            Bark(1);
        }
        if (!task.IsCurrent) yield break;
        Moan();
        TurnTo(lookTarget);
        LookAround();
        yield return Wait.Seconds(3);
        if (task.IsCurrent) TurnTo(Camera.GetCameraOf(this).Transform);
    }

    public void FollowPizza(Pizza pizza)
    {
        if (!IsEating) RunCoroutine(FollowPizzaCoroutine(pizza));
    }

    IEnumerator<Wait> FollowPizzaCoroutine(Pizza pizza)
    {
        var task = tasks.StartNew();
        Bark(1);
        var hunt = new PizzaHunt(this, pizza);
        while (task.IsCurrent && pizza.IsAlive)
        {
            ObjectOfInterest = pizza.Transform;
            SwishTail();
            hunt.ApproachOrEat();
            yield return Wait.NextFrame;
        }
        if (ObjectOfInterest == pizza.Transform) ObjectOfInterest = null;
        LookAround();
        if (!IsEating && !task.IsCurrent) Moan();
    }

    public void Eat(Pizza pizza)
    {
        if (pizza.IsInteractable) RunCoroutine(EatCoroutine(pizza));
    }

    IEnumerator<Wait> EatCoroutine(Pizza pizza)
    {
        var task = tasks.StartNew();
        pizzaBeingEaten = pizza;
        pizza.IsEaten = true;
        Transform.Position = Transform.Position.With(y: 0);
        Grunt();
        yield return Wait.While(() => task.IsCurrent, timeout: 1.3f);
        if (!task.IsCurrent)
        {
            pizzaBeingEaten = null;
            pizza.IsEaten = false;
            yield break;
        }
        StopWalking();
        Transform.Forward = (pizza.Transform.Position - Transform.Position).With(y: 0);
        animator.SetTrigger(eatStateHash);
        Munch();
        yield return Wait.Seconds(.8f);
        eatingParticles.SetColors(PizzaCustomer.PizzaParticleSkinColor, PizzaCustomer.PizzaParticlePulpColor);
        eatingParticles.Burst(10, 3);
        yield return Wait.While(() => animator.IsInState(eatStateHash) && animator.GetProgress() < .9f);
        ToIdle();
        pizza.Object.Destroy();
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public override void OnTap(PointerEvent eventData)
    {
        Park.ResetTimeout();
        if (IsEating) return;
        Bark(1);
        animator.SetTrigger("Bark");
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        tasks.Cancel();
        if (IsEating) return;
        base.OnBeginDrag(eventData);
        Grunt();
    }

    public override void ToIdle()
    {
        base.ToIdle();
        tasks.Cancel();
        TurnTo(Camera.GetCameraOf(this).Transform);
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 3, overrideCurrent: true);
        lastMoanTime = double.NegativeInfinity;
        Moan();
    }
}
