namespace G.Util;

/// <summary>The key slots of a socket connection; every frame names the one that it is enciphered with.</summary>
public enum KeyIndex
{
    None = 0,
    Common = 1,
    Remote = 2,
    Group1 = 3,
    Group2 = 4,
    Max = 5,
}
