namespace Mobbi;

public class CreditsSection : Component
{
    public UiLabel titleField = null!;

    /// <summary>Has a <see cref="CreditsCategory"/>.</summary>
    public SceneObject creditsCategoryTemplate = null!;

    public void SetData(MobbiCreditData.CreditsSection section)
    {
        titleField.Text = Languages.Translate(section.Title);
        foreach (var category in section.Categories)
            creditsCategoryTemplate.Copy(Transform, isActive: true).Require<CreditsCategory>().SetData(category);
    }
}
