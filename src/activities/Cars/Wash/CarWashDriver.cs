namespace Mobbi.Cars;

/// <summary>Driver of a car in the car wash, who greets the player, cheers when the car is clean, and shakes off water.</summary>
public sealed class CarWashDriver : Component, ICarWashSplashable
{
    public Animator anim = null!;

    /// <summary>Face of the driver. Null for the pug, whose facial expression does not change.</summary>
    public MobbiHumanFace? face;

    public MobbiCharacterHead head = null!;

    /// <summary>Makes the driver wave at a target.</summary>
    public void Greet(Transform transform)
    {
        face?.PushExpression(HumanExpression.Singing, duration: .5f, overwriteAllPrevious: true);
        LookAt(transform, duration: 2);
        anim.SetTrigger("Wave");
    }

    /// <summary>Makes the driver keep looking at the player.</summary>
    public void LookAtPlayer() => head.ObjectOfInterest = Camera.Main.AliveOrNull()?.Transform;

    public void LookAt(Transform transform, float duration) =>
        head.SetTemporaryObjectOfInterest(transform, duration, overrideCurrent: true);

    /// <summary>Puts the driver's hands on the steering wheel, or back in their lap.</summary>
    /// <param name="isDriving">Whether to put the hands on the steering wheel.</param>
    public void Drive(bool isDriving) => anim.SetBool("isDriving", isDriving);

    public void Celebrate()
    {
        face?.PushExpression(HumanExpression.Happy, duration: 2, overwriteAllPrevious: true);
        anim.SetTrigger("Celebrate");
    }

    public void Splash()
    {
        face?.PushExpression(HumanExpression.Surprised, duration: 2, overwriteAllPrevious: true);
        anim.SetTrigger("Shake");
    }
}
