namespace Mobbi.PlayHouse;

/// <summary>The pot on the cooker, which bobs and steams while food is in it. Only grown-ups stir.</summary>
sealed class CookerActivity : KitchenActivity
{
    public Transform rotationGimbal = null!;
    public Transform bobGimbal = null!;
    public float bobMaxHeight = .2f;
    public float bobMaxAngle = 5;

    /// <summary>Degrees a second at which the pot turns, by itself and while it is stirred.⧉2</summary>
    public float bobRotateSpeed = 20;
    public float stirRotateSpeed = 90;

    public Steam steam = null!;
    public SoundSource loopSource = null!;
    public SoundClip? addFoodClip;
    public SoundClip? stirClip;

    Coroutine? bobbing;
    float turningSpeed;
    float turningChange;

    public bool IsBeingStirred { get; set; }

    public void PlayStirAudio() => aSource.PlayOneShot(stirClip);

    public override void OnTap()
    {
        CallNearest(mayChildrenFetch: false);
        aSource.PlayOneShot(addFoodClip);
        steam.Burst();
    }

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.UnprocessByActivity(this);
        Restart(ref bobbing, Bobbing());
        food.Unfreeze();
        food.StopSteamParticles();
        steam.StartSteam();
    }

    public override void ItemTaken(FoodItem food)
    {
        base.ItemTaken(food);
        bobbing?.Stop();
        loopSource.Stop();
        Bob(default, Quaternion.Identity, 0);
        food.DoSteamParticles();
    }

    public override void CharacterReachedActivityFloorMark(KitchenCharacter character)
    {
        bool wasDone = Food?.IsProcessedByActivity(this) == true;
        base.CharacterReachedActivityFloorMark(character);
        if (character.IsChild) character.StepBack();
        else if (!wasDone) character.Cook(this);
    }

    protected override void OnUpdate()
    {
        if (bobbing is not { IsRunning: true }) return;
        turningSpeed = Smooth.Damp(turningSpeed, IsBeingStirred ? stirRotateSpeed : bobRotateSpeed, ref turningChange, .3f);
        rotationGimbal.Rotate(y: turningSpeed * Time.Delta);
    }

    IEnumerator<Wait> Bobbing()
    {
        turningSpeed = 0;
        aSource.PlayOneShot(addFoodClip);
        if (!loopSource.IsPlaying) loopSource.Play();
        while (true)
        {
            float amount = Chance.Range(.2f, 1);
            float rise = Chance.Range(.05f, .1f);
            float fall = Chance.Range(.1f, .2f);
            var top = Vector3.UnitY * (amount * bobMaxHeight);
            var tilt = Angle.Euler(Chance.OnSphere() * amount * bobMaxAngle);
            yield return Over(rise, progress => Bob(top, tilt, Easing.Quadratic.Out(progress)));
            yield return Over(fall, progress => Bob(top, tilt, 1 - Easing.Quadratic.InOut(progress)));
        }
    }

    void Bob(Vector3 top, Quaternion tilt, float progress) =>
        bobGimbal.SetLocal(top * progress, Blend.Lerp(Quaternion.Identity, tilt, progress), Vector3.One);
}
