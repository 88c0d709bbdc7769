namespace Mobbi.FoodFun;

/// <summary>Prefabs of the café's customers, which take turns in a random order.</summary>
sealed class CustomerRotation
{
    readonly Queue<SceneObject> templates;

    /// <summary>Shuffles the prefabs, also in the given array.</summary>
    public CustomerRotation(SceneObject[] prefabs)
    {
        GameRandom.Shuffle(prefabs);
        templates = new(prefabs);
    }

    /// <summary>Returns the prefab whose turn it is. Skips customers who are already in the scene, unless all of them are.</summary>
    public SceneObject PickNext()
    {
        bool areAllInScene = templates.All(IsInScene);
        SceneObject template;
        do
        {
            template = templates.Dequeue();
            templates.Enqueue(template);
        }
        while (!areAllInScene && IsInScene(template));
        return template;
    }

    static bool IsInScene(SceneObject template) => Scenes.FindAll<CafeCustomer>().Exists(customer => customer.Name == template.Name);
}
