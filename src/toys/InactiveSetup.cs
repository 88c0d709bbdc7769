namespace Toybox.Toys;

/// <summary>Extension method that adds interdependent components to an object.</summary>
static class InactiveSetup
{
    /// <summary>
    /// Adds components that depend on each other. Keeps the object inactive until all are added, so that each component finds the others
    /// when it is initialised.
    /// </summary>
    /// <param name="add">Adds the components, and returns one of them.</param>
    public static T AddWhileInactive<T>(this SceneObject sceneObject, Func<T> add)
    {
        bool isActive = sceneObject.IsActive;
        sceneObject.IsActive = false;
        var component = add();
        sceneObject.IsActive = isActive;
        return component;
    }
}
