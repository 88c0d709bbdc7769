using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.FireRescue;

namespace Mobbi.FireRescue;

/// <summary>The play set of the fire brigade. Its row is a day: an alarm by night, training in the morning, a flight at noon.</summary>
public static class FireRescueSet
{
    /// <summary>The engine of the station: tools/MenuPictures draws it for the menu.</summary>
    public static Toy Engine => FireEngineModel.Toy;

    public static void Register()
    {
        FireRescueSounds.Book.Install();
        HelicopterSounds.Book.Install();
        HoseSounds.Book.Install();
        PlaySet.Register("FireRescue", static () => new FireRescueScene(),
            ("WakeUp", static () => new WakeUpScene(), new(Text.WUASlide_header, Goal.iq_play_out_routines)),
            ("Tower", static () => new TowerScene(), new(Text.RT_header, Goal.eq_practice)),
            ("Helicopter", static () => new HelicopterScene(), new(Text.HH_header, Goal.eq_care_others)),
            ("Hose", static () => new HoseScene(), new(Text.WH_header, Goal.iq_problem_solving)));
    }
}
