namespace Mobbi;

/// <summary>Category in the list of credits. Displays its translated name and the names of the contributors.</summary>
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
