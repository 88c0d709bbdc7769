namespace Mobbi.FoodFun;

/// <summary>The finished cake comes forward under bunting and confetti, sways, and shrinks away.</summary>
public sealed class CakeCelebration : BakingComponent
{
    const float SizeInOven = .55f;

    /// <summary>What the cakes stand on.</summary>
    public Transform celebrationCake = null!;

    /// <summary>Where that sets out, and where it is shown.⧉2</summary>
    public Vector3 start;
    public Vector3 target;

    /// <summary>Hangs above the picture, and comes down by so much.</summary>
    public Transform bunting = null!;

    public float buntingDrop = 6;
    public ParticleSystem[] confetti = [];

    SceneObject? cake;

    public bool IsUnderWay => cake is not null;

    public void Begin(SceneObject finalCake, Action onComplete)
    {
        cake = finalCake;
        celebrationCake.Object.IsActive = true;
        cake.IsActive = true;
        celebrationCake.SetLocal(start, Quaternion.Identity, new(SizeInOven));
        Run(MoveCakeToCenterScreen(onComplete));
    }

    public void ResetValues()
    {
        StopCoroutines();
        cake?.IsActive = false;
        cake = null;
        bunting.Object.IsActive = false;
        celebrationCake.Object.IsActive = false;
        foreach (var cannon in confetti) cannon.Stop(clear: true);
    }

    IEnumerator<Wait> MoveCakeToCenterScreen(Action onComplete)
    {
        yield return Wait.Seconds(.4f);
        Game.PlayAudio(TimeToBakeController.AudioId.Item_Transition);
        bunting.Object.IsActive = true;
        foreach (var cannon in confetti) cannon.Play();
        yield return Over(1, progress =>
        {
            celebrationCake.LocalPosition = Curves.Throw(start, target, 100 * Unit, Easing.Quadratic.Out(progress));
            celebrationCake.LocalScale = new(float.Lerp(SizeInOven, 1, progress) + .6f * Curves.Arc(progress));
            bunting.LocalPosition = new(0, -buntingDrop * Easing.Back.Out(progress), 0);
        });
        yield return Over(3, progress => celebrationCake.LocalAngles = new(0, 0, 5 * MathF.Sin(2 * 3 * progress)));
        yield return Over(.65f, progress =>
        {
            celebrationCake.LocalScale = new(1 - progress);
            bunting.LocalPosition = new(0, -buntingDrop * (1 - Easing.Back.In(progress)), 0);
        });
        onComplete();
    }
}
