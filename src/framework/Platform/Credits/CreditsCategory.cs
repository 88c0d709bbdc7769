namespace Mobbi;

/// <summary>Entry of the credits with a translated category, and the names of its contributors.</summary>
public class CreditsCategory : Component
{
    public UiLabel categoryField = null!;
    public UiLabel creditsField = null!;

    public void SetData(MobbiCreditData.CreditsCategory category)
    {
        categoryField.Text = Languages.Translate(category.Category);
        creditsField.Text = category.Credits;
    }
}
