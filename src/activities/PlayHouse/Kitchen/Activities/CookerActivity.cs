namespace Mobbi.PlayHouse;

/// <summary>Cooker with a pot that shakes and steams while food is in it. Only adults stir the pot.</summary>
sealed class CookerActivity : KitchenActivity
{
    public Transform rotationGimbal = null!;
    public Transform bobGimbal = null!;
    public float bobMaxHeight = .2f;
    public float bobMaxAngle = 5;

    /// <summary>Rotation speed of the pot while nobody is stirring it, in degrees per second.</summary>
    public float bobRotateSpeed = 20;

    /// <summary>Rotation speed of the pot while a character is stirring it, in degrees per second.</summary>
    public float stirRotateSpeed = 90;

    public Steam steam = null!;
    public SoundSource loopSource = null!;
    public SoundClip? addFoodClip;
    public SoundClip? stirClip;

    Coroutine? bobbing;
    float turningSpeed;
    float turningAcceleration;

    public bool IsBeingStirred { get; set; }

    public void PlayStirAudio() => aSource.PlayOneShot(stirClip);

    public override void OnTap()
    {
        CallNearestCharacter(canChildrenFetch: false);
        aSource.PlayOneShot(addFoodClip);
        steam.Burst();
    }

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.UnprocessByActivity(this);
        Restart(ref bobbing, BobPot());
        food.Unfreeze();
        food.StopSteamParticles();
        steam.StartSteam();
    }

    /// <summary>Coroutine that shakes the pot with random strength until the food is taken out.</summary>
    IEnumerator<Wait> BobPot()
    {
        turningSpeed = 0;
        aSource.PlayOneShot(addFoodClip);
        if (!loopSource.IsPlaying) loopSource.Play();
        while (true)
        {
            float strength = GameRandom.Range(.2f, 1);
            float riseSeconds = GameRandom.Range(.05f, .1f);
            float fallSeconds = GameRandom.Range(.1f, .2f);
            var offset = Vector3.UnitY * (strength * bobMaxHeight);
            var tilt = Angle.Euler(GameRandom.PointOnSphere() * strength * bobMaxAngle);
            yield return Over(riseSeconds, progress => Bob(offset, tilt, Easing.Quadratic.Out(progress)));
            yield return Over(fallSeconds, progress => Bob(offset, tilt, 1 - Easing.Quadratic.InOut(progress)));
        }
    }

    void Bob(Vector3 offset, Quaternion tilt, float amount) =>
        bobGimbal.SetLocalTransform(offset * amount, Blend.Lerp(Quaternion.Identity, tilt, amount), Vector3.One);

    public override void ItemTaken(FoodItem food)
    {
        base.ItemTaken(food);
        bobbing?.Stop();
        loopSource.Stop();
        ResetPot();
        food.DoSteamParticles();
    }

    void ResetPot() => Bob(default, Quaternion.Identity, amount: 0);

    public override void CharacterReachedActivityFloorMark(KitchenCharacter character)
    {
        bool wasCooked = Food?.IsProcessedByActivity(this) == true;
        base.CharacterReachedActivityFloorMark(character);
        if (character.IsChild) character.StepBack();
        else if (!wasCooked) character.Cook(this);
    }

    protected override void OnUpdate()
    {
        if (bobbing is not { IsRunning: true }) return;
        float targetSpeed = IsBeingStirred ? stirRotateSpeed : bobRotateSpeed;
        turningSpeed = Smooth.Damp(turningSpeed, targetSpeed, ref turningAcceleration, smoothTime: .3f);
        rotationGimbal.Rotate(y: turningSpeed * Time.Delta);
    }
}
