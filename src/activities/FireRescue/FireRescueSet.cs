using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.FireRescue;

namespace Mobbi.FireRescue;

/// <summary>
/// Registers the fire brigade play set and its four sub-scenes: the station at night, a training tower, a helicopter flight and a hose
/// puzzle.
/// </summary>
public static class FireRescueSet
{
    /// <summary>3D model of the fire engine, used by tools/MenuPictures to render the play set's menu picture.</summary>
    public static Toy Engine => FireTruckModel.Toy;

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
