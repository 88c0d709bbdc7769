namespace Mobbi.FeelingGood;

/// <summary>Controller of the stage with the giant figure. Plays the sounds and the music, and prompts an idle player.</summary>
public sealed class SceneController_FG : AbstractSceneController<SceneController_FG>
{
    public BodyPartChangeMenu bodyPartChangeMenu = null!;

    /// <summary>Small figure on the left of the stage.</summary>
    public Tottle_FG brevin = null!;

    /// <summary>Small figure on the right of the stage.</summary>
    public Tottle_FG zimma = null!;

    public SignpostExpressionsController expressionsController = null!;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        expressionsController.GenerateNewExpression();
    }

    public override void HandleTimeOut()
    {
        if (GameRandom.Happens(.5f))
        {
            bodyPartChangeMenu.WobbleAll();
            return;
        }
        var figure = GameRandom.Happens(.5f) ? brevin : zimma;
        figure.WaveAt(Camera.GetCameraOf(this).Transform);
    }

    protected override void OnStarted()
    {
        Sound.PlayIfIdle(SFX.fg_ambience_loop);
        if (BackgroundMusic.IsAllowed) Sound.PlayIfIdle(SFX.fg_backgroundmusic_loop_01);
        base.OnStarted();
    }
}
