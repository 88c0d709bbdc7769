namespace Mobbi;

/// <summary>Positions the suns and clouds of a <see cref="GlobalSky"/> for each sub-scene, and shows or hides them.</summary>
sealed class SkyElementLayout(GlobalSky sky)
{
    /// <summary>Shows the suns and clouds of a sub-scene at their positions, and hides the others.</summary>
    public void Show(int sceneIndex)
    {
        bool[] visibility = GetVisibility(sceneIndex);
        for (int i = 0; i < sky.skyElements.Length; i++)
        {
            var element = sky.skyElements[i];
            bool isVisible = visibility.ElementAtOrDefault(i);
            if (isVisible) element.Transform.LocalPosition = GetPosition(sceneIndex, i);
            element.Get<Collider>()?.IsEnabled = isVisible;
            element.Require<ISkyElement>().SetVisible(isVisible);
        }
    }

    // Returns whether each sun or cloud is visible in a sub-scene, by index.
    bool[] GetVisibility(int sceneIndex) => sceneIndex switch
    {
        0 => sky.skyElementsToggle_Scene0,
        1 => sky.skyElementsToggle_Scene1,
        2 => sky.skyElementsToggle_Scene2,
        3 => sky.skyElementsToggle_Scene3,
        4 => sky.skyElementsToggle_Scene4,
        5 => sky.skyElementsToggle_Scene5,
        6 => sky.skyElementsToggle_Scene6,
        7 => sky.skyElementsToggle_Scene7,
        _ => [],
    };

    Vector3 GetPosition(int sceneIndex, int elementIndex) =>
        sky.skyElementsOffset.ElementAtOrDefault(sceneIndex)?.GetPosition(elementIndex)
        ?? sky.defaultPositions.ElementAtOrDefault(elementIndex);
}
