using System.Collections.Concurrent;

namespace Toybox;

/// <summary>Finds the states of an animator layer by name.</summary>
static class StateSearch
{
    static readonly ConcurrentDictionary<Clip, CompiledState> clipStates = [];

    /// <summary>Returns a state that plays the given clip, for clips without a state in the controller.</summary>
    public static CompiledState GetStateFor(Clip clip) => clipStates.GetOrAdd(clip, CompiledState.OnRequest);

    /// <summary>Returns the state with the given name or alias, or null if there is none.</summary>
    public static CompiledState? Find(string name, AnimatorController controller, CompiledLayer layer)
    {
        int hash = controller.Compiled.ResolveStateAlias(NameHash.Compute(name));
        return Array.Find(layer.States, state => state.Hash == hash);
    }

    /// <summary>Returns the state or fallback clip with the most similar name, or null if no name is similar enough.</summary>
    public static CompiledState? FindSimilar(string name, AnimatorController controller, CompiledLayer layer)
    {
        var state = FuzzyMatcher.FindBest(name, layer.States, static state => state.Source.Name);
        var clip = FuzzyMatcher.FindBest(name, controller.FallbackClips, static clip => clip.Name);
        bool isClipMoreSimilar = clip is not null && clip.Value.Similarity > (state?.Similarity ?? 0);
        return isClipMoreSimilar ? GetStateFor(clip!.Value.Item) : state?.Item;
    }
}
