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
        /// <param name="isQuiet">Blocks touches without the spinner.</param>
        public void Send<TAnswer>(Protocol request, Action<TAnswer> onSuccess, Action? onFailed = null, bool isQuiet = false)
            where TAnswer : ProtocolRes
        {
            var hold = isQuiet ? DialogManager.BlockTouches(screen) : DialogManager.ShowIndicator(screen);
            if (!WebManager.Instance.Request<TAnswer>(request, End))
                End(null);

            void End(TAnswer? answer)
            {
                hold.Dispose();
                if (!screen.IsAlive)
                    return;

                if (answer is { Result: Result.OK })
                    onSuccess(answer);
                else
                    onFailed?.Invoke();
            }
        }

        /// <summary>Asks for a reward, shows the goods and opens their boxes, and then redraws.</summary>
        public void Claim<TAnswer>(
            Protocol request,
            Func<TAnswer, List<GoodsInfo>?> goods,
            Action redraw,
            Func<TAnswer, List<RirerTakeInfo>?>? boxes = null) where TAnswer : ProtocolRes
        {
            screen.Send(request, (TAnswer answer) =>
                DialogManager.Instance.ShowGoodsInfoPopup(goods(answer), boxes?.Invoke(answer), OnClosed));

            void OnClosed(object? _)
            {
                if (screen.IsAlive)
                    redraw();
            }
        }

        /// <summary>Asks for a reward that needs no more than a line in the result notice, and then redraws.</summary>
        public void Claim(Protocol request, string notice, Action redraw) => screen.Send(request, (ProtocolRes _) =>
        {
            DialogManager.Instance.ShowResultNotice(notice);
            redraw();
        });
    }
}
