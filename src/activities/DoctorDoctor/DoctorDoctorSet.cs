using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.DoctorDoctor;

namespace Mobbi.DoctorDoctor;

/// <summary>Registers the doctor play set.</summary>
public static class DoctorDoctorSet
{
    public static void Register()
    {
        DoctorSounds.Book.Install();
        PlaySet.Register("DoctorDoctor", static () => new DoctorDoctorScene(),
            ("WaitingRoom", static () => new WaitingRoomScene(), new(Text.WR_header, Goal.eq_learn_patience)),
            ("CheckUp", static () => new CheckUpScene(), new(Text.CU_header, Goal.iq_learn_compare)),
            ("Heartbeat", static () => new HeartbeatScene(), new(Text.HB_header, Goal.iq_foster_curiosity)),
            ("TreatIt", static () => new TreatItScene(), new(Text.TI_header, Goal.eq_care_others)));
    }
}
