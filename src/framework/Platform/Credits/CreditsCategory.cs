namespace Mobbi;

/// <summary>Category in the app's credits, such as sound design, with the names of its contributors.</summary>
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
