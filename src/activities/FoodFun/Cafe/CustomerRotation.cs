namespace Mobbi.FoodFun;

/// <summary>Shuffled queue of customer prefabs. Each prefab goes to the back of the queue when picked.</summary>
sealed class CustomerRotation
{
    readonly Queue<SceneObject> templates;

    /// <summary>Creates a queue of the given prefabs in random order. Also shuffles the array itself.</summary>
    public CustomerRotation(SceneObject[] prefabs)
    {
        GameRandom.Shuffle(prefabs);
        templates = new(prefabs);
    }

    /// <summary>Returns the next prefab in the queue. Skips customers already in the scene, unless all of them are.</summary>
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
