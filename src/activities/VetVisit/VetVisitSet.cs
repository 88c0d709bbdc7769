using Mobbi.AtTheVet;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.VetVisit;

namespace Mobbi.VetVisit;

/// <summary>Registers the VetVisit play set and its four sub-scenes: yard, treatment room, quiet room and pet hotel.</summary>
public static class VetVisitSet
{
    public static void Register()
    {
        VetSounds.Book.Install();
        PlaySet.Register("VetVisit", static () => new VetVisitScene(),
            ("Waiting", static () => new WaitingScene(), new(Text.COIN_header, Goal.eq_learn_patience)),
            ("Calm", static () => new CalmScene(), new(Text.CALM_header, Goal.eq_manage_emotions)),
            ("Treat", static () => new TreatScene(), new(Text.TPET_header, Goal.eq_care_others)),
            ("Hotel", static () => new HotelScene(), new(Text.PICK_header, Goal.eq_build_relations)));
    }
}
