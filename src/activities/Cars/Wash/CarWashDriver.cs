namespace Mobbi.Cars;

/// <summary>Sits in the car that is washed: greets, cheers, and gets wet.</summary>
public sealed class CarWashDriver : Component, ICarWashSplashable
{
    public Animator anim = null!;

    /// <summary>People have one; a pug keeps its own.</summary>
    public MobbiHumanFace? face;

    public MobbiCharacterHead head = null!;

    public void Greet(Transform transform)
    {
        face?.PushExpression(HumanExpression.Singing, .5f, overwriteAllPrevious: true);
        LookAt(transform, 2);
        anim.SetTrigger("Wave");
    }

    /// <summary>From now on.</summary>
    public void LookAtPlayer() => head.ObjectOfInterest = Camera.Main.OrNull()?.Transform;

    public void LookAt(Transform transform, float duration) =>
        head.SetTemporaryObjectOfInterest(transform, duration, overrideCurrent: true);

    public void Drive(bool value) => anim.SetBool("isDriving", value);

    public void Celebrate()
    {
        face?.PushExpression(HumanExpression.Happy, 2, overwriteAllPrevious: true);
        anim.SetTrigger("Celebrate");
    }

    public void Splash()
    {
        face?.PushExpression(HumanExpression.Surprised, 2, overwriteAllPrevious: true);
        anim.SetTrigger("Shake");
    }
}
