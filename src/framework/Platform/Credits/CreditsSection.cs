namespace Mobbi;

/// <summary>Section of the app's credits, with a title and several categories.</summary>
public class CreditsSection : Component
{
    public UiLabel titleField = null!;

    /// <summary>
    /// Inactive template that is copied for each category of the section. Requires a <see cref="Mobbi.CreditsCategory"/>.
    /// </summary>
    public SceneObject creditsCategoryTemplate = null!;

    public void SetData(MobbiCreditData.CreditsSection section)
    {
        titleField.Text = Languages.Translate(section.Title);
        foreach (var category in section.Categories)
            creditsCategoryTemplate.Copy(Transform, isActive: true).Require<CreditsCategory>().SetData(category);
    }
}
