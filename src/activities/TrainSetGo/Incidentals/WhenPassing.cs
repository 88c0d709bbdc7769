using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Says what happens at a trigger: <c>ground.Trigger().Sounds(…).Riders(…)</c>.</summary>
static class WhenPassing
{
    public static IncidentalTrigger_TSG Sounds(this IncidentalTrigger_TSG trigger, string sound)
    {
        trigger.OnTrainEnter += trigger.With<SfxIncidental_TSG>(spot => spot.sfxName = sound).TrainEnteredTrigger;
        return trigger;
    }

    public static IncidentalTrigger_TSG Riders(this IncidentalTrigger_TSG trigger, TottleAnimations reaction)
    {
        trigger.OnTrainEnter += trigger.With<TottleReactionsIncidental_TSG>(spot => spot.tottleAnimation = reaction).TrainEnteredTrigger;
        return trigger;
    }

    public static IncidentalTrigger_TSG Moves(this IncidentalTrigger_TSG trigger, string movement, params SceneObject[] toys)
    {
        foreach (var toy in toys) trigger.OnTrainEnter += () => toy.Act(movement);
        return trigger;
    }
}
