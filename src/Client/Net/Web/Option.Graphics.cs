using Tolvan;
using TolvanGame;

// What the server knows about the picture quality that suits a model of device.
public partial class Option
{
    /// <summary>Tells the server which quality the player chose for this model of device.</summary>
    public void RequestGraphicsSetting(int level) =>
        WebManager.Instance.Request(new GraphicsSettingReq { DeviceModel = Device.Current.Facts.Model, Level = level });

    /// <summary>A step of the start chain: while no quality is chosen, takes the server's advice for this run.</summary>
    public void RequestGraphicsOptionGet(Action<bool>? onFinished)
    {
        if (Quality != eQuality.None)
        {
            onFinished?.Invoke(true);
            return;
        }

        var request = new GraphicsOptionGetReq { DeviceModel = Device.Current.Facts.Model };
        WebManager.Instance.Request(request, answer =>
        {
            if (answer.Result == Result.OK)
            {
                quality.Value = (eQuality)answer.Level;
                Apply(eOptionType.QualitySetting);
            }

            onFinished?.Invoke(answer.Result == Result.OK);
        });
    }
}
