namespace Mobbi.FoodFun;

/// <summary>
/// Celebration at the end of the baking game. The finished cake flies to the front under bunting and confetti, sways, and then shrinks
/// away.
/// </summary>
public sealed class CakeCelebration : BakingComponent
{
    const float SizeInOven = .55f;
    const float FlightHeight = 100 * Unit;

    /// <summary>Maximum tilt of the swaying cake, in degrees.</summary>
    const float SwayAngle = 5;

    /// <summary>Parent transform of the finished cakes.</summary>
    public Transform celebrationCake = null!;

    /// <summary>Initial position of the finished cake, in the oven.</summary>
    public Vector3 startPosition;

    /// <summary>Position where the finished cake is presented.</summary>
    public Vector3 targetPosition;

    /// <summary>Bunting that hangs off-screen above the scene until the celebration.</summary>
    public Transform bunting = null!;

    /// <summary>Distance that the bunting drops into view, in units.</summary>
    public float buntingDrop = 6;

    public ParticleSystem[] confetti = [];

    SceneObject? cake;

    public bool IsUnderWay => cake is not null;

    public void Begin(SceneObject finalCake, Action onComplete)
    {
        cake = finalCake;
        celebrationCake.Object.IsActive = true;
        cake.IsActive = true;
        celebrationCake.SetLocalTransform(startPosition, Quaternion.Identity, new(SizeInOven));
        RunCoroutine(MoveCakeToCenterScreen(onComplete));
    }

    IEnumerator<Wait> MoveCakeToCenterScreen(Action onComplete)
    {
        yield return Wait.Seconds(.4f);
        Game.PlayAudio(TimeToBakeController.AudioId.Item_Transition);
        bunting.Object.IsActive = true;
        foreach (var cannon in confetti) cannon.Play();
        yield return MoveCakeForward();
        yield return SwayCake();
        yield return ShrinkCakeAway();
        onComplete();
    }

    Wait MoveCakeForward() => Over(1, progress =>
    {
        celebrationCake.LocalPosition =
            Curves.GetThrowPosition(startPosition, targetPosition, FlightHeight, Easing.Quadratic.Out(progress));
        celebrationCake.LocalScale = new(float.Lerp(SizeInOven, 1, progress) + .6f * Curves.Arc(progress));
        bunting.LocalPosition = new(0, -buntingDrop * Easing.Back.Out(progress), 0);
    });

    Wait SwayCake() => Over(3, progress => celebrationCake.LocalEulerAngles = new(0, 0, SwayAngle * MathF.Sin(6 * progress)));

    Wait ShrinkCakeAway() => Over(.65f, progress =>
    {
        celebrationCake.LocalScale = new(1 - progress);
        bunting.LocalPosition = new(0, -buntingDrop * (1 - Easing.Back.In(progress)), 0);
    });

    public void ResetValues()
    {
        StopCoroutines();
        cake?.IsActive = false;
        cake = null;
        bunting.Object.IsActive = false;
        celebrationCake.Object.IsActive = false;
        foreach (var cannon in confetti) cannon.Stop(clear: true);
    }
}
