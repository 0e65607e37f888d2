using Tolvan;
using TolvanGame;

namespace Client;

/// <summary>How a screen asks the server: it blocks, sends, unblocks first of all, and then shows what came of it.</summary>
public static class Requests
{
    extension(Component screen)
    {
        /// <summary>Sends a request. A refusal has been told to the player already when <paramref name="onFailed"/> runs.</summary>
        /// <remarks>The hold ends early when the screen is hidden; a screen that was destroyed is not called back.</remarks>
        public void Send<TAnswer>(
            Protocol<TAnswer> request, Action<TAnswer> onSuccess, Action? onFailed = null, Waiting waiting = Waiting.Spinner)
            where TAnswer : ProtocolRes
        {
            var hold = BusyHold.Take(waiting);
            if (hold != null)
                screen.HoldWhileShown(hold);
            if (!ModelRequest.Send(request, hold, End))
                End(null);

            void End(ProtocolRes? answer)
            {
                if (!screen.IsAlive)
                    return;

                if (answer is { Result: Result.OK })
                    onSuccess((TAnswer)answer);
                else
                    onFailed?.Invoke();
            }
        }

        /// <summary>Asks for a reward, shows its goods and opens their boxes.</summary>
        /// <param name="then">When the player has seen them all; the models have changed long before.</param>
        public void Claim<TAnswer>(
            Protocol<TAnswer> request,
            Func<TAnswer, List<GoodsInfo>?> goods,
            Func<TAnswer, List<RirerTakeInfo>?>? boxes = null,
            Action? then = null)
            where TAnswer : ProtocolRes
        {
            screen.Send(request, answer =>
                DialogManager.Instance.ShowGoodsInfoPopup(goods(answer), boxes?.Invoke(answer), OnClosed));

            void OnClosed(object? _)
            {
                if (screen.IsAlive)
                    then?.Invoke();
            }
        }

        /// <summary>Asks for a reward that needs no more than a line in the result notice.</summary>
        public void Claim<TAnswer>(Protocol<TAnswer> request, string notice) where TAnswer : ProtocolRes =>
            screen.Send(request, _ => Popups.Outcome(notice, isGood: true));
    }
}
