namespace Mobbi;

public class CreditsCategory : Component
{
    public UiLabel categoryField = null!, creditsField = null!;

    public void SetData(MobbiCreditData.CreditsCategory category) =>
        (categoryField.Text, creditsField.Text) = (Languages.Translate(category.Category), category.Credits);
}
