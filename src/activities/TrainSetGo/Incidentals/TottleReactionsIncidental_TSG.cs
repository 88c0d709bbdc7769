using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Place beside the track that makes the riders on the train react as they pass, unless they are busy.</summary>
public class TottleReactionsIncidental_TSG : Component
{
    /// <summary>Reactions of riders to a place beside the track. Riders stay seated in those whose names end in "Train".</summary>
    public enum TottleAnimations { Wave_Default, Celebrate_Default, Fret_Default, Laugh_Train, Celebrate_Train, Fret_Train }

    public TottleAnimations tottleAnimation;

    public void TrainEnteredTrigger()
    {
        foreach (var rider in TrainController_TSG.Instance.AliveOrNull()?.GetTottlesOnTrain() ?? []) TrySettingState(rider);
    }

    /// <summary>Makes a rider play the reaction. Returns false if the rider is busy.</summary>
    public bool TrySettingState(TSG_Tottle tottle) => tottleAnimation switch
    {
        TottleAnimations.Celebrate_Default => tottle.Celebrate(),
        TottleAnimations.Fret_Default => tottle.Fret(),
        TottleAnimations.Laugh_Train => tottle.TrySetState(new LaughCelebratingOnTrainState_TSG(new IdleState())),
        TottleAnimations.Celebrate_Train => tottle.TrySetState(new CelebratingOnTrainState_TSG(new IdleState())),
        TottleAnimations.Fret_Train => tottle.TrySetState(new FrettingOnTrainState_TSG(new IdleState())),
        _ => tottle.WaveAtCamera(),
    };
}
