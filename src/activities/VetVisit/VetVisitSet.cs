using Mobbi.AtTheVet;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.VetVisit;

namespace Mobbi.VetVisit;

/// <summary>The play set of a visit to the vet.</summary>
public static class VetVisitSet
{
    public static void Register()
    {
        VetSounds.Book.Install();
        PlaySet.Register("VetVisit", static () => new VetVisitScene(),
            ("Treat", static () => new TreatScene(), new(Text.TPET_header, Goal.eq_care_others)));
    }
}
