namespace Brimzel.UI.AwakeningUI;

/// <summary>What came of a try at awakening an item.</summary>
public enum eAwakeningResult
{
    None,
    Fail,
    Success,
    Success_Great,
}
