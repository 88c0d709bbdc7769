using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Component for a place beside the track at which all riders of the train react when they pass it, except busy riders.</summary>
public class TottleReactionsIncidental_TSG : Component
{
    /// <summary>
    /// Animations that riders play when the train passes a point of interest. In those whose names end in "Train", the riders stay seated.
    /// </summary>
    public enum TottleAnimations { Wave_Default, Celebrate_Default, Fret_Default, Laugh_Train, Celebrate_Train, Fret_Train }

    public TottleAnimations tottleAnimation;

    public void TrainEnteredTrigger()
    {
        foreach (var rider in TrainController_TSG.Instance.AliveOrNull()?.GetTottlesOnTrain() ?? []) TrySettingState(rider);
    }

    /// <summary>Plays the reaction of a rider. Returns false if the rider is busy.</summary>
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
