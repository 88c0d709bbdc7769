namespace Quillmark.AgeGate;

/// <summary>Callback that receives the result when an age gate closes.</summary>
/// <param name="result">"success" if the question was answered correctly.</param>
public delegate void OnAgeGateClosed(string result);
