namespace Game.Battle.Core { }
namespace Game.I18n { }
namespace Game.Storage { }
namespace Game.Util { }
