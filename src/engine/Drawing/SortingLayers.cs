namespace Toybox;

/// <summary>The named layers of flat things, from back to front. Names that nobody has listed lie in the usual one.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    static readonly Dictionary<string, int> ranks = new(StringComparer.Ordinal) { [Default] = 0 };

    /// <summary>Sets them all; the usual one keeps rank 0 wherever it stands.</summary>
    public static void Define(params ReadOnlySpan<string> backToFront)
    {
        int usual = Math.Max(backToFront.IndexOf(Default), 0);
        ranks.Clear();
        ranks[Default] = 0;
        for (int i = 0; i < backToFront.Length; i++) ranks[backToFront[i]] = i - usual;
    }

    internal static int RankOf(string name) => ReferenceEquals(name, Default) ? 0 : ranks.GetValueOrDefault(name);
}
