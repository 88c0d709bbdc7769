namespace Mobbi;

/// <summary>An activity's row of sub-scenes, with the transition data of each loaded sub-scene.</summary>
/// <param name="names">Names of the sub-scenes, from left to right.</param>
sealed class SubSceneRow(string[] names)
{
    /// <summary>Total number of sub-scenes, including those that are not loaded.</summary>
    public int Count => names.Length;

    /// <summary>Transition data of each sub-scene, by index. Null for sub-scenes that are not loaded.</summary>
    public TransitionData?[] Data { get; } = new TransitionData?[names.Length];

    /// <summary>Returns the name of a sub-scene by its index in the row.</summary>
    public string GetName(int index) => names[index];

    /// <summary>Whether the sub-scene with the given index is loaded. False for an index of -1.</summary>
    public bool IsLoaded(int index) => GetLoadedData(index) is not null;

    /// <summary>Returns the transition data of a sub-scene, or null if it is not loaded or the index is -1.</summary>
    public TransitionData? GetLoadedData(int index) => index < 0 ? null : Data[index].AliveOrNull();

    /// <summary>Stores the transition data of a newly loaded sub-scene. Returns false if the sub-scene is not part of the row.</summary>
    public bool TryRegister(TransitionData data)
    {
        CorrectOrder(data);
        if (data.order < 0 || data.order >= Count)
        {
            Log.Error($"[TransitionSystem] {data.Object.Scene.Name} is none of the sub-scenes.");
            return false;
        }
        Data[data.order] = data;
        return true;
    }

    // Corrects the index of a sub-scene if it does not match the position of its name in the row.
    void CorrectOrder(TransitionData data)
    {
        string name = data.Object.Scene.Name;
        int index = Array.IndexOf(names, name);
        if (index < 0 || index == data.order) return;
        Log.Error($"[TransitionSystem] {name} takes itself for sub-scene {data.order}, but it is {index}.");
        data.order = index;
    }

    /// <summary>Notifies a sub-scene that it is off-screen. Has no effect if the sub-scene is not loaded.</summary>
    public void NotifyOutOfSight(int index) => Notify(index, SceneChangeState.None);

    /// <summary>Notifies a sub-scene of its new transition state. Has no effect if the sub-scene is not loaded.</summary>
    public void Notify(int index, SceneChangeState state)
    {
        if (GetLoadedData(index) is not { } data) return;
        using var scope = Scenes.Within(data.Object.Scene);
        data.Notify(state);
    }

    /// <summary>Returns how close the view is to a sub-scene: 1 at the sub-scene, 0 at its neighbours.</summary>
    /// <param name="transitionValue">See <see cref="TransitionSystem.FloatTransitionValue"/>.</param>
    public float GetProximity(int index, float transitionValue) =>
        TransitionData.TransitionValueToNormalizedProximity(transitionValue, index, lastTransitionIndex: Count - 1);

    /// <summary>
    /// Returns the sky colour at the current view, blended from the average sky colours of the two nearest sub-scenes. Null if one of them
    /// is not loaded.
    /// </summary>
    /// <param name="transitionValue">See <see cref="TransitionSystem.FloatTransitionValue"/>.</param>
    public RgbaColour? BlendSkyColours(float transitionValue)
    {
        int left = (int)MathF.Floor(transitionValue);
        bool isOutOfRange = left < 0 || left >= Count;
        if (isOutOfRange) left = 0;
        int right = Math.Min(left + 1, Count - 1);
        if (GetLoadedData(left) is not { } from || GetLoadedData(right) is not { } to) return null;
        return RgbaColour.Lerp(from.SkyAvgColor, to.SkyAvgColor, transitionValue - left);
    }
}
