namespace Mobbi.FeelingGood;

/// <summary>The stage: what is heard there, and how a child who does nothing is invited.</summary>
public sealed class SceneController_FG : AbstractSceneController<SceneController_FG>
{
    public BodyPartChangeMenu bodyPartChangeMenu = null!;

    /// <summary>They stand beside the stage.⧉2</summary>
    public Tottle_FG brevin = null!;
    public Tottle_FG zimma = null!;

    public SignpostExpressionsController expressionsController = null!;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        expressionsController.GenerateNewExpression();
    }

    public override void HandleTimeOut()
    {
        if (Chance.Happens(.5f)) bodyPartChangeMenu.WobbleAll();
        else (Chance.Happens(.5f) ? brevin : zimma).WaveAt(Camera.For(this).Transform);
    }

    protected override void OnStarted()
    {
        Sound.PlayIfIdle(SFX.fg_ambience_loop);
        if (BackgroundMusic.IsAllowed) Sound.PlayIfIdle(SFX.fg_backgroundmusic_loop_01);
        base.OnStarted();
    }
}
