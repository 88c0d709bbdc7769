namespace Mobbi.CreativeBuilding;

/// <summary>Films a model for the panel, as long as that shows it.</summary>
sealed class Portrait : Component
{
    public Camera? film;

    public ReferencePanel? panel;

    protected override void OnUpdate() => film!.IsEnabled = panel?.referenceImage?.Picture == film.Target!.Picture;
}
