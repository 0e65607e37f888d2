using static GameTextTag;

namespace Client;

/// <summary>A mission without a fight: Pip greets the player, and it counts as won. The game has none of them on a map.</summary>
public abstract class PlainMission : OpeningMission
{
    public sealed override IEnumerator<Wait> Process(uint id, Action<bool> onFinished)
    {
        yield return Wait.For(base.Process(id, onFinished));
        ShowUI();

        var nickname = ModelCenter.Player.Nickname;
        yield return Say(
            isPause: false, [GameTextManager.GetText(t_control_text_1, nickname), GameTextManager.GetText(t_control_text_2, nickname)]);
        ReportWin(id, onFinished);
    }
}

public sealed class Mission_2 : PlainMission;

public sealed class Mission_3 : PlainMission;

public sealed class Mission_4 : PlainMission;

public sealed class Mission_5 : PlainMission;

public sealed class Mission_6 : PlainMission;

public sealed class Mission_7 : PlainMission;
