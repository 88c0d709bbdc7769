using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>A spot where all who ride along have something to say. Whoever is busy misses it.</summary>
public class TottleReactionsIncidental_TSG : Component
{
    public enum TottleAnimations { Wave_Default, Celebrate_Default, Fret_Default, Laugh_Train, Celebrate_Train, Fret_Train }

    public TottleAnimations tottleAnimation;

    TrainController_TSG? train;

    public void TrainEnteredTrigger()
    {
        if (train.OrNone() is not { } known) return;
        foreach (var rider in known.GetTottlesOnTrain()) TrySettingState(rider);
    }

    public bool TrySettingState(TSG_Tottle tottle) => tottleAnimation switch
    {
        TottleAnimations.Celebrate_Default => tottle.Celebrate(),
        TottleAnimations.Fret_Default => tottle.Fret(),
        TottleAnimations.Laugh_Train => tottle.TrySetState(new LaughCelebratingOnTrainState_TSG(new IdleState())),
        TottleAnimations.Celebrate_Train => tottle.TrySetState(new CelebratingOnTrainState_TSG(new IdleState())),
        TottleAnimations.Fret_Train => tottle.TrySetState(new FrettingOnTrainState_TSG(new IdleState())),
        _ => tottle.WaveAt(null),
    };

    protected override void OnStarted() => train = TrainController_TSG.Instance;
}
