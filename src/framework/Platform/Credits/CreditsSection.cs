namespace Mobbi;

/// <summary>Section of the credits with a title and several categories.</summary>
public class CreditsSection : Component
{
    public UiLabel titleField = null!;

    /// <summary>Inactive template for a category of the credits. Requires a <see cref="Mobbi.CreditsCategory"/>.</summary>
    public SceneObject creditsCategoryTemplate = null!;

    public void SetData(MobbiCreditData.CreditsSection section)
    {
        titleField.Text = Languages.Translate(section.Title);
        foreach (var category in section.Categories)
            creditsCategoryTemplate.Copy(Transform, isActive: true).Require<CreditsCategory>().SetData(category);
    }
}
