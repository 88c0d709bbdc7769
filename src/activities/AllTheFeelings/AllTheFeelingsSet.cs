using Mobbi.FeelingGood;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.AllTheFeelings;

namespace Mobbi.AllTheFeelings;

/// <summary>Registers the play set about feelings, in which the player gives a giant figure the face shown on a signpost.</summary>
public static class AllTheFeelingsSet
{
    public static void Register()
    {
        FeelingSounds.Book.Install();
        PlaySet.Register("AllTheFeelings", static () => new AllTheFeelingsScene(),
            ("Faces", static () => new FacesScene(), new(Text.ATF_header, Goal.eq_understand_feelings)));
    }
}
