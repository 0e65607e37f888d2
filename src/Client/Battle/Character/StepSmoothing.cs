using Brimzel.Character;

namespace Client;

/// <summary>Spreads a character's fixed steps over the frames between them, so that its picture glides at any frame rate.</summary>
/// <remarks>It sits on the node that carries the picture, which trails the character by less than one step.</remarks>
public sealed class StepSmoothing : Component
{
    /// <summary>A longer step was no walk but a jump to another place.</summary>
    const float LongestStep = 0.5f;

    CharacterMove move = null!;

    /// <summary>Before the cameras and bars that follow the picture.</summary>
    public override int StepOrder => -1;

    protected override void OnCreate() => move = Node.Up<CharacterMove>()!;

    protected override void LateFrame()
    {
        var behind = move.LastStep.Length() > LongestStep ? Vector3.Zero : move.LastStep * (Time.StepFraction - 1);
        if (!behind.IsZero() || !Node.Position.IsZero())
            Node.WorldPosition = Node.Parent!.WorldPosition + behind;
    }
}
