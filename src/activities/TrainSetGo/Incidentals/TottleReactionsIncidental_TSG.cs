using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Makes all riders react when the train passes. Busy riders do not react.</summary>
public class TottleReactionsIncidental_TSG : Component
{
    /// <summary>Reactions of riders. For those that end in "Train", they stay seated.</summary>
    public enum TottleAnimations { Wave_Default, Celebrate_Default, Fret_Default, Laugh_Train, Celebrate_Train, Fret_Train }

    public TottleAnimations tottleAnimation;

    public void TrainEnteredTrigger()
    {
        foreach (var rider in TrainController_TSG.Instance.OrNull()?.GetTottlesOnTrain() ?? []) TrySettingState(rider);
    }

    /// <summary>Makes a figure react. Returns false if it is busy.</summary>
    public bool TrySettingState(TSG_Tottle tottle) => tottleAnimation switch
    {
        TottleAnimations.Celebrate_Default => tottle.Celebrate(),
        TottleAnimations.Fret_Default => tottle.Fret(),
        TottleAnimations.Laugh_Train => tottle.TrySetState(new LaughCelebratingOnTrainState_TSG(new IdleState())),
        TottleAnimations.Celebrate_Train => tottle.TrySetState(new CelebratingOnTrainState_TSG(new IdleState())),
        TottleAnimations.Fret_Train => tottle.TrySetState(new FrettingOnTrainState_TSG(new IdleState())),
        _ => tottle.WaveAt(null),
    };
}
