namespace Mobbi.TrainSetGo;

/// <summary>Lets the engine puff as it goes, and whistle when it is tapped.</summary>
public sealed class LivelyEngine : Component
{
    // Puffs in a second.
    const float Waiting = .5f, Rushing = 6;

    // Units a second that steam falls behind at top speed. Left where it was born, it would be out of sight before it is a cloud.
    const float Wind = 20;

    const int PuffsOfAToot = 4;

    static readonly int isRunning = Animator.Hash("IsRunning");

    public TrainController_TSG train = null!;

    public Animator face = null!;

    public ParticleSystem steam = null!;

    public void Toot()
    {
        Sound.PlayAgain(Audio_TrainSetGo.SFX.tsg_train_choochoo, Transform);
        face.SetTrigger("Toot");
        steam.Emit(PuffsOfAToot);
    }

    protected override void OnUpdate()
    {
        float pace = MathF.Abs(train.Pace);
        face.SetBool(isRunning, pace > .05f);
        steam.Rate = float.Lerp(Waiting, Rushing, MathF.Sqrt(pace));
        float blown = MathF.CopySign(MathF.Sqrt(pace), train.Pace) * Wind * Time.Delta;
        // At first it shoots up, clear of what has been built.
        foreach (ref var puff in steam.Particles) puff.Position.X -= blown * puff.Share;
    }
}
