using Tolvan;

namespace Client;

/// <summary>What may still be done with a mail, and until when.</summary>
static class MailRules
{
    const int Slots = 4;

    extension(MailInfo mail)
    {
        public eMailState Status => (eMailState)mail.State;

        /// <summary>All that it brings, from the first slot on.</summary>
        public IEnumerable<GoodsInfo> Goods => Enumerable.Range(0, Slots).Select(mail.GetGoods).OfType<GoodsInfo>();

        /// <summary>How many of the slots name a kind of goods, be it with a count of none.</summary>
        public int GoodsTypes
        {
            get
            {
                ReadOnlySpan<sbyte> types = [mail.Goodstype1, mail.Goodstype2, mail.Goodstype3, mail.Goodstype4];
                return types.Length - types.Count((sbyte)0);
            }
        }

        public bool IsReceivable => mail.Status != eMailState.Received && mail.GoodsTypes > 0;

        /// <summary>Whether it brings a box, which opens as soon as it is claimed.</summary>
        public bool HoldsBox => (sbyte)eGoodsType.Rirer is var box
            && (mail.Goodstype1 == box || mail.Goodstype2 == box || mail.Goodstype3 == box || mail.Goodstype4 == box);

        /// <summary>Whether nothing is lost with it: a letter that was read, or a parcel that was emptied.</summary>
        public bool IsDeletable => mail.Status == eMailState.Received || (mail.Status == eMailState.Read && mail.GoodsTypes == 0);

        /// <summary>What was bought is kept for ever.</summary>
        public DateTime? Expiry => (eMailType)mail.MailType == eMailType.ProductBuy
            ? null
            : mail.RecvDate.AddDays(FactorREFData.Instance.data.MailStoragePeriod);

        public bool HasExpired => mail.Expiry < GameConfig.NowTime;
    }
}
