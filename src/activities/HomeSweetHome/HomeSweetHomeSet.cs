using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.HomeSweetHome;

namespace Mobbi.HomeSweetHome;

/// <summary>Registers the family home play set.</summary>
public static class HomeSweetHomeSet
{
    public static void Register()
    {
        HomeSounds.Book.Install();
        PlaySet.Register("HomeSweetHome", static () => new HomeSweetHomeScene(),
            ("Day", static () => new DayScene(), new(Text.DL_header, Goal.iq_play_out_routines)),
            ("Rooms", static () => new RoomsScene(), new(Text.RR_header, Goal.iq_exploration)),
            ("Garden", static () => new GardenScene(), new(Text.TG_header, Goal.iq_learn_counting)),
            ("Bedtime", static () => new BedtimeScene(), new(Text.BB_header, Goal.eq_manage_emotions)));
    }
}
