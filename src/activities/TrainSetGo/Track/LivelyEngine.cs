namespace Mobbi.TrainSetGo;

/// <summary>Lets the engine puff as it goes, and whistle when it is tapped.</summary>
public sealed class LivelyEngine : Component
{
    // Puffs in a second.
    const float Waiting = .7f, Rushing = 9;

    const int PuffsOfAToot = 4;

    static readonly int isRunning = Animator.Hash("IsRunning");

    public TrainController_TSG? train;

    public Animator? face;

    public ParticleSystem? steam;

    public void Toot()
    {
        Sound.PlayAgain(Audio_TrainSetGo.SFX.tsg_train_choochoo, Transform);
        face!.SetTrigger("Toot");
        steam!.Emit(PuffsOfAToot);
    }

    protected override void OnUpdate()
    {
        float pace = train!.Pace;
        face!.SetBool(isRunning, pace > .05f);
        steam!.Rate = float.Lerp(Waiting, Rushing, MathF.Sqrt(pace));
    }
}
